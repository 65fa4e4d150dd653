/*
 * Lays out one card line: icon, label, value and tick. The label takes the free width and is cut
 * to one line, so a long one can't push the value away.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface RowProps {
  icon: IconName;
  label: string;
  value: string;
  done: boolean;
}

/** One line of a card, ticked when it is done. */
export const Row = ({ icon, label, value, done }: RowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} color="textSecondary" />
    <Text variant="bodyLarge" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <Text variant="label" color={done ? 'text' : 'textSecondary'}>
      {value}
    </Text>
    <View style={styles.tick}>{done && <Icon name="checkmark-circle" size={18} color="success" />}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
  tick: { width: 18 },
});
