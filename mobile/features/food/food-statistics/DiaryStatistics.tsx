import { type Diary, toDiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { weightTrend } from '@corvanta/shared/src/food/nutrition-stats/weightTrend';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ListItem } from '#/components/kit/ListItem';
import { StatsSection } from '#/components/stats/StatsSection';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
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
import { GutCheckCard } from './gut-check/GutCheckCard';

interface DiaryStatisticsProps {
  diary: Diary;
  today: string;
  accent: string;
}

/** A time of the diary in cards, each of which answers one question. */
export function DiaryStatistics({ diary, today, accent }: DiaryStatisticsProps) {
  const { t } = useLocalization();
  const { setActiveTab } = useWorkspaceTabs();
  const [length, setLength] = useState<number | undefined>(28);
  const [isExplained, setExplained] = useState(false);
  const { days, weightLogs, target } = diary;
  const period = useMemo(() => toDiaryPeriod(diary, today, length), [diary, length, today]);
  const weight = useMemo(() => weightTrend(weightLogs, period.range), [period.range, weightLogs]);
  const leftOut = period.leftOut.length;
  const explain = () => setExplained(true);
  const openDay = (day: string) => {
    setExplained(false);
    requestDiaryDay(day);
    setActiveTab('diary');
  };
  const lengths = [
    { days: 28, label: t('4 weeks') },
    { days: 91, label: t('3 months') },
    { days: 365, label: t('Year') },
    { days: undefined, label: t('All') },
  ];
  return (
    <WorkspaceScroll
      contentStyle={styles.page}
      beside={
        <>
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
          <GutCheckCard period={period} />
          <RecordsCard period={period} onOpenDay={openDay} />
        </>
      }
    >
      <View style={styles.lengths}>
        {lengths.map((one) => (
          <Chip
            key={one.label}
            label={one.label}
            active={one.days === length}
            onPress={() => setLength(one.days)}
          />
        ))}
      </View>
      <CalorieTrendCard period={period} accent={accent} />
      {leftOut > 0 && (
        <ListItem
          padding="px-0 py-0"
          icon="information-circle-outline"
          title={leftOut === 1 ? t('1 day left out') : t('{count} days left out', { count: leftOut })}
          subtitle={t('Started and forgotten, by the look of it.')}
          showChevron
          onPress={explain}
        />
      )}
      <StreakCard days={days} today={today} />
      <BalanceCard period={period} accent={accent} weight={weight} onExplain={explain} />
      <WeightCard period={period} weightLogs={weightLogs} accent={accent} />
      <StatisticsExplainer
        visible={isExplained}
        period={period}
        onClose={() => setExplained(false)}
        onOpenDay={openDay}
      />
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  lengths: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
