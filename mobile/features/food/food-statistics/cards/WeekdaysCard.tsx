import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { weekdayAverages, weekendGap } from '@corvanta/shared/src/food/nutrition-stats/weekdayAverages';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { useState } from 'react';
import { StatBars } from '#/components/stats/StatBars';
import { StatsSection } from '#/components/stats/StatsSection';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Below this, a difference is chance. */
const LEAST_GAP = 50;

/** Whether some days of the week are larger than others. */
export function WeekdaysCard({ period, accent }: { period: DiaryPeriod; accent: string }) {
  const { t, language } = useLocalization();
  const weekStart = useWeekStartsOn();
  const [selected, setSelected] = useState(-1);
  const { days, targetKcal, range } = period;
  const averages = weekdayAverages(days, targetKcal);
  const gap = weekendGap(averages)?.gap;
  if (gap === undefined) return null;
  const sunday = weekStartIso(range.to, 0);
  const inOrder = [...averages.slice(weekStart), ...averages.slice(0, weekStart)];
  const nameOf = (dow: number, weekday: 'short' | 'long') =>
    calendarDayText(addDaysYmd(sunday, dow), language, { weekday });
  const shown = inOrder[selected];
  const count = wholeText(Math.abs(gap));
  return (
    <StatsSection
      title={t('Days of the week')}
      line={
        shown
          ? t('{day}: {count} calories on average.', {
              day: nameOf(shown.dow, 'long'),
              count: wholeText(shown.avgKcal),
            })
          : Math.abs(gap) < LEAST_GAP
            ? t('Your weekends are like the rest of the week.')
            : gap > 0
              ? t('At weekends you eat {count} calories more a day.', { count })
              : t('At weekends you eat {count} calories less a day.', { count })
      }
    >
      <StatBars
        bars={inOrder.map(({ dow, avgKcal, dayCount }) => ({
          key: String(dow),
          value: dayCount > 0 ? avgKcal : null,
          color: accent,
          muted: dow !== 0 && dow !== 6,
          label: nameOf(dow, 'short'),
          accessibilityLabel: t('{day}, {count} calories', {
            day: nameOf(dow, 'long'),
            count: wholeText(avgKcal),
          }),
        }))}
        selected={selected}
        onSelect={setSelected}
      />
    </StatsSection>
  );
}
