import { buildSubtitle } from '@corvanta/shared/src/goals/buildSubtitle';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { summarizeGoal } from '@corvanta/shared/src/goals/goalMath';
import { isAutomatic } from '@corvanta/shared/src/goals/isAutomatic';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GoalIcon } from '../goal-look/GoalIcon';
import { AutoSyncBadge } from '../goal-logging/AutoSyncBadge';
import { GoalLogControl } from '../goal-logging/GoalLogControl';
import { TimerControl } from '../goal-logging/TimerControl';
import { useGoalChanges } from '../goal-logging/useGoalChanges';
import { useGoalPeriodCredit } from '../goal-records/useGoals';
import { useTrackedGoal } from '../goal-records/useTrackedDays';

interface GoalHeadProps {
  goal: GoalInstance;
  accent: string;
  canTrack: boolean;
}

/** What the goal is about, how it stands, and today's control. */
export function GoalHead({ goal, accent, canTrack }: GoalHeadProps) {
  const { t } = useLocalization();
  const today = useToday();
  const changes = useGoalChanges(today);
  const entries = useTrackedGoal(goal) ?? [];
  const summary = summarizeGoal(goal, entries, today);
  const isManual = !isAutomatic(goal);
  const credit = useGoalPeriodCredit(goal, today);
  const owner = goal.ownerProfile?.displayName ?? goal.ownerProfile?.userName;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <GoalIcon iconKind={goal.iconKind} iconValue={goal.iconValue} accentColor={accent} size={60} />
        <View style={styles.texts}>
          <Text variant="h3">{goal.name}</Text>
          <Text color="textSecondary">
            {canTrack
              ? t(buildSubtitle(goal, summary, today, today))
              : owner && t('By {name}', { name: owner })}
          </Text>
          {canTrack && credit && <SourceCredit text={t(credit)} notice />}
        </View>
        {canTrack && isManual && goal.measurementType === 'COUNTDOWN_TIMER' && (
          <TimerControl goal={goal} accent={accent} day={today} isComplete={summary.complete} />
        )}
        {!isManual && (
          <AutoSyncBadge accent={accent} source={goal.trackingSource} metric={goal.trackingConfig?.metric} />
        )}
      </View>
      {goal.description ? <Text color="textSecondary">{goal.description}</Text> : null}
      {canTrack && isManual && (
        <GoalLogControl goal={goal} accent={accent} value={summary.todayValue} changes={changes} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  texts: { flex: 1, gap: 2 },
});
