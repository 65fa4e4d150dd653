import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface FactRowProps {
  color: string;
  name: string;
  amount?: string | null | undefined;
  /** Of the daily value. */
  percent?: number | null | undefined;
  bold?: boolean | undefined;
  /** How deep it stands below another nutrient. */
  indent?: number | undefined;
}

const INDENT = 14;

/** A nutrient of the facts panel. */
export const FactRow = ({ color, name, amount, percent, bold = false, indent = 0 }: FactRowProps) => (
  <View accessible style={[styles.row, { paddingLeft: indent * INDENT }]}>
    <Text variant="bodySmall" color={color} style={styles.name}>
      <Text variant={bold ? 'labelSmall' : 'bodySmall'} color={color}>
        {name}
      </Text>
      {'  '}
      {amount}
    </Text>
    {percent !== null && percent !== undefined && (
      <Text variant="labelSmall" color={color}>
        {percent}%
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  name: { flex: 1 },
});
