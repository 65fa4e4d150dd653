import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface GoalBadgeProps {
  /** "LOSE", "GAIN" or anything else. */
  goal: string;
  label: string;
  accent: string;
}

const ICONS: Readonly<Record<string, IconName | undefined>> = { LOSE: 'trending-down', GAIN: 'trending-up' };

/** Where the weight should go. */
export const GoalBadge = ({ goal, label, accent }: GoalBadgeProps) => (
  <View style={styles.badge}>
    <Icon name={ICONS[goal] ?? 'remove'} size={15} color={accent} />
    <Text variant="labelSmall" color={accent}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
