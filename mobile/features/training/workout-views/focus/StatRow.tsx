/*
 * Lays out one line of figures: icon and label on the left, the value on the right. The value
 * takes the width that is left and wraps to two lines at most, so the row has a least height
 * instead of a fixed one.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface StatRowProps {
  icon: IconName;
  iconColor: string;
  label: string;
  value: string;
  textColor: string;
  secondaryColor: string;
}

export const StatRow = ({ icon, iconColor, label, value, textColor, secondaryColor }: StatRowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={16} color={iconColor} />
    <Text color={secondaryColor}>{label}</Text>
    <Text variant="label" color={textColor} align="right" numberOfLines={2} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 28 },
  value: { flex: 1, fontVariant: ['tabular-nums'] },
});
