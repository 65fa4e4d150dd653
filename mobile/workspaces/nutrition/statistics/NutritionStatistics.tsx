import { toDiaryPeriod } from '@corvanta/shared/src/nutrition-stats/diaryPeriod';
import { weightTrend } from '@corvanta/shared/src/nutrition-stats/weightTrend';
import { useMemo, useState } from 'react';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { StatsSection } from '#/components/stats/StatsSection';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNutritionRestoreStatus } from '#/features/food/diary/useNutritionRestoreStatus';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { requestAddFood } from '#/shell/requests/addFood';
import { requestDiaryDay } from '#/shell/requests/diaryDay';
import { useWorkspaceTabs } from '#/shell/requests/workspaceTabs';
import { BalanceCard } from './balance/BalanceCard';
import { StatisticsExplainer } from './balance/StatisticsExplainer';
import { DiaryHeatmap } from './calendar/DiaryHeatmap';
import { StreakCard } from './calendar/StreakCard';
import { CalorieTrendCard } from './calories/CalorieTrendCard';
import { MacrosCard } from './cards/MacrosCard';
import { MealsCard } from './cards/MealsCard';
import { RecordsCard } from './cards/RecordsCard';
import { TopFoodsCard } from './cards/TopFoodsCard';
import { WeekdaysCard } from './cards/WeekdaysCard';
import { WeightCard } from './cards/WeightCard';
import { HistorySkeleton } from './HistorySkeleton';
import { useDiaryStatistics } from './useDiaryStatistics';

/** In days; none for all time. */
const PERIODS: Readonly<Record<string, number | undefined>> = {
  month: 28,
  quarter: 91,
  year: 365,
  all: undefined,
};

/** What the diary adds up to. */
export function NutritionStatistics({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const today = useToday();
  const { setActiveTab } = useWorkspaceTabs();
  const restore = useNutritionRestoreStatus();
  const [periodKey, setPeriodKey] = useState('month');
  const [isExplained, setExplained] = useState(false);
  const { diary, ready } = useDiaryStatistics();
  const { days, weightLogs, target } = diary;
  const period = useMemo(() => toDiaryPeriod(diary, today, PERIODS[periodKey]), [diary, periodKey, today]);
  const weight = useMemo(() => weightTrend(weightLogs, period.range), [period.range, weightLogs]);
  const openDay = (day: string) => {
    setExplained(false);
    requestDiaryDay(day);
    setActiveTab('diary');
  };
  const leftOut = period.leftOut.length;

  if (days.length === 0) {
    const isOnItsWay = !ready || restore === 'unknown' || restore === 'restoring';
    return (
      <WorkspaceScroll contentStyle={[pageColumn, !isOnItsWay && { justifyContent: 'center' }]}>
        {isOnItsWay ? (
          <HistorySkeleton />
        ) : (
          <EmptyState
            icon="stats-chart-outline"
            title={t('Nothing to count yet')}
            message={t(
              'What you log adds up here: calories, meals, streaks and how close you come to your plan.',
            )}
            actionLabel={t('Log food')}
            onAction={() => requestAddFood({ date: today })}
          />
        )}
      </WorkspaceScroll>
    );
  }
  return (
    <WorkspaceScroll contentStyle={[pageColumn, { gap: spacing.lg }]}>
      <SegmentedControl
        items={[
          { value: 'month', label: t('4 weeks') },
          { value: 'quarter', label: t('3 months') },
          { value: 'year', label: t('Year') },
          { value: 'all', label: t('All') },
        ]}
        value={periodKey}
        onChange={setPeriodKey}
      />
      <CalorieTrendCard period={period} accent={accent} />
      {leftOut > 0 && (
        <ListItem
          padding="px-0 py-0"
          icon="information-circle-outline"
          title={leftOut === 1 ? t('1 day left out') : t('{count} days left out', { count: leftOut })}
          subtitle={t('They look as if they were started and forgotten.')}
          showChevron
          onPress={() => setExplained(true)}
        />
      )}
      <StreakCard days={days} today={today} />
      <BalanceCard period={period} accent={accent} weight={weight} onExplain={() => setExplained(true)} />
      <WeightCard period={period} weightLogs={weightLogs} accent={accent} />
      <MacrosCard period={period} target={target} />
      <MealsCard period={period} accent={accent} />
      <WeekdaysCard period={period} accent={accent} />
      <StatsSection title={t('Calendar')}>
        <DiaryHeatmap
          days={days}
          today={today}
          targetKcal={period.targetKcal}
          underIsGood={period.underIsGood}
          accent={accent}
          onSelectDay={openDay}
        />
      </StatsSection>
      <TopFoodsCard period={period} />
      <RecordsCard period={period} onOpenDay={openDay} />
      <StatisticsExplainer
        visible={isExplained}
        period={period}
        onClose={() => setExplained(false)}
        onOpenDay={openDay}
      />
    </WorkspaceScroll>
  );
}
