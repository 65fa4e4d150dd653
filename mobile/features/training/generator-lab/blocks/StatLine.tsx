import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** A name with its value. */
export const StatLine = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <Text variant="label" style={styles.label}>
      {label}
    </Text>
    <Text color="textSecondary">{value}</Text>
  </View>
);

/** The entries of a record of numbers. */
export const StatLines = ({ values }: { values: object }) => (
  <View>
    {Object.entries(values).map(([name, value]: [string, unknown]) => (
      <StatLine key={name} label={name} value={typeof value === 'number' ? value.toFixed(3) : '–'} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.xs },
  label: { flex: 1 },
});
