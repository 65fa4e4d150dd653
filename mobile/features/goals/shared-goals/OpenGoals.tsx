import type { DiscoveredGoal } from '@corvanta/shared/src/goals/GoalMember';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { countsHidden } from '#/features/goals/goal-detail/HiddenCountNote';
import { useJoinGoal } from '#/features/goals/goal-detail/useJoinGoal';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface OpenGoalsProps {
  accent: string;
  goals: readonly DiscoveredGoal[];
  onJoined: () => void;
  /** Absent when there are no others. */
  onMore: (() => void) | undefined;
}

/** Other people's goals that take one more. */
export function OpenGoals({ accent, goals, onJoined, onMore }: OpenGoalsProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { join } = useJoinGoal();
  if (goals.length === 0) return null;
  const take = async (goal: DiscoveredGoal) => {
    // Its page says first what the others will see.
    if (!countsHidden(goal)) {
      if (!(await join(goal))) return;
      onJoined();
    }
    navigation.navigate('GoalDetail', { goalInstanceId: goal.goalInstanceId });
  };
  return (
    <View style={styles.list}>
      <SectionTitle title={t('Open to join')} />
      {goals.map((goal) => {
        const { goalInstanceId, name, ownerProfile, memberCount = 1 } = goal;
        const owner = ownerProfile?.displayName || ownerProfile?.userName || t('Someone');
        return (
          <Card key={goalInstanceId} padding="p-3" style={styles.card}>
            <GoalIcon
              iconKind={goal.iconKind}
              iconValue={goal.iconValue}
              accentColor={goal.accentColor ?? accent}
            />
            <View style={styles.texts}>
              <Text variant="label" numberOfLines={1}>
                {name}
              </Text>
              <Text variant="caption" color="textSecondary" numberOfLines={1}>
                {t('{owner} · {count} joined', { owner, count: memberCount })}
              </Text>
            </View>
            <PressableOpacity
              accessibilityLabel={t('Join {goal}', { goal: name })}
              haptic="selection"
              hitSlop={8}
              onPress={() => void take(goal)}
              style={[styles.join, { borderColor: accent }]}
            >
              <Text variant="label">{t('Join')}</Text>
            </PressableOpacity>
          </Card>
        );
      })}
      {onMore && <Button variant="secondary" title={t('Show more')} onPress={onMore} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  join: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1.5,
    borderRadius: 16,
  },
});
