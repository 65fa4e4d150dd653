import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface FigureProps {
  value: string;
  unit?: string | undefined;
  size?: number;
}

/** A number with its unit beside it. */
export const Figure = ({ value, unit, size = 19 }: FigureProps) => (
  <View style={styles.figure}>
    <Text
      variant="numberSmall"
      numberOfLines={1}
      style={[styles.value, { fontSize: size, lineHeight: Math.round(size * 1.3) }]}
    >
      {value}
    </Text>
    {unit ? (
      <Text variant="labelSmall" color="textTertiary" style={styles.unit}>
        {unit}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 3 },
  value: { flexShrink: 1, fontWeight: '800' },
  unit: { fontSize: 11.5 },
});
