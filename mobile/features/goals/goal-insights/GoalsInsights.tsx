import { computeAchievementStats, evaluateAchievements } from '@corvanta/shared/src/goals/goalAchievements';
import { computeWeekdayConsistency, computeWeeklyTrend } from '@corvanta/shared/src/goals/goalStatistics';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { StatsSection } from '#/components/stats/StatsSection';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useDueGoals } from '#/features/goals/goal-records/useDueGoals';
import { useGoalsRefreshControl } from '#/features/goals/goal-records/useGoalsRefreshControl';
import { useIsDeviceFilling } from '#/features/goals/goal-records/useIsDeviceFilling';
import { Badges } from './charts/Badges';
import { WeekdayConsistencyChart } from './charts/WeekdayConsistencyChart';
import { WeeklyTrendChart } from './charts/WeeklyTrendChart';

/** How the weeks compare, which weekday is kept best, and what all of it earned. */
export function GoalsInsights({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const today = useToday();
  const goals = useDueGoals(today, today);
  const refreshControl = useGoalsRefreshControl();
  const isFilling = useIsDeviceFilling();
  const entries = goals?.all.flatMap(({ goalInstanceId }) => goals.entriesOf(goalInstanceId)) ?? [];
  // Weeks in which nothing was kept yet compare to nothing.
  if (!goals || isFilling || !entries.some(({ value }) => value > 0)) {
    return (
      <WorkspaceScroll refreshControl={refreshControl} contentStyle={styles.page}>
        {goals && !isFilling ? (
          <EmptyState
            icon="stats-chart-outline"
            title={t('No insights yet')}
            message={t('Keep a goal for a few days, and see here how your weeks compare.')}
          />
        ) : (
          <Bone height={220} borderRadius={16} />
        )}
      </WorkspaceScroll>
    );
  }
  const trend = computeWeeklyTrend(goals.all, entries, today);
  const stats = computeAchievementStats(goals.all, entries, today);
  const { achievements, earnedTotal, total } = evaluateAchievements(stats);
  const rate = trend.at(-1)?.rate ?? null;
  return (
    <WorkspaceScroll
      refreshControl={refreshControl}
      contentStyle={styles.page}
      beside={
        <>
          <StatsSection title={t('Your weekdays')}>
            <WeekdayConsistencyChart
              {...computeWeekdayConsistency(goals.all, entries, today)}
              accent={accent}
            />
          </StatsSection>
          <StatsSection
            title={t('Badges')}
            line={t('{earned} of {total} earned', { earned: earnedTotal, total })}
          >
            <Badges achievements={achievements} accent={accent} />
          </StatsSection>
        </>
      }
    >
      <StatStripCard
        maxPerRow={2}
        layout="grid"
        items={[
          {
            key: 'week',
            label: t('Kept this week'),
            value: rate === null ? '–' : `${Math.round(100 * rate)}%`,
          },
          { key: 'streak', label: t('Longest streak now'), value: String(stats.longestStreak) },
          { key: 'check-ins', label: t('Check-ins'), value: amountText(stats.checkIns) },
          { key: 'days', label: t('Active days'), value: amountText(stats.activeDays) },
        ]}
      />
      <StatsSection title={t('Week by week')} line={t('How many of your goal days you kept.')}>
        <WeeklyTrendChart points={trend} accent={accent} />
      </StatsSection>
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.xl } });
