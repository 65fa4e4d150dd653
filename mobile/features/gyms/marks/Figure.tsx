import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface FigureProps {
  value: string;
  label: string;
  align?: 'left' | 'right' | undefined;
}

/** A number with what it counts below it. */
export const Figure = ({ value, label, align = 'left' }: FigureProps) => (
  <View style={align === 'left' ? styles.start : styles.end}>
    <Text variant="h3" role="none">
      {value}
    </Text>
    <Text variant="caption" color="textTertiary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ start: { alignItems: 'flex-start' }, end: { alignItems: 'flex-end' } });
