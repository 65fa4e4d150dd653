import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface MacroBarProps {
  grams: number;
  color: string;
  label?: string;
}

/** How much of a nutrient is in a meal. */
export const MacroBar = ({ grams, color, label }: MacroBarProps) => (
  <View style={styles.row}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text variant="caption" style={styles.grams}>{`${grams}g`}</Text>
    {label ? (
      <Text variant="caption" color="textTertiary">
        {label}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  grams: { fontWeight: '700' },
});
