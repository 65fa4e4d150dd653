import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type CalendarDay, calendarCells } from '@corvanta/shared/src/food/nutrition-stats/calorieBars';
import { dayPillVerdict, type DayVerdict } from '@corvanta/shared/src/food/nutrition-stats/dayPillVerdict';
import { type DayTotal, isCompleteDay } from '@corvanta/shared/src/food/nutrition-stats/dayTotals';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { SEVENTH, spacing } from '#/components/type/tokens';
import { MonthCalendar } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { weekdayDay } from '../periodTexts';
import { useVerdictColor } from '../useVerdictColor';
import { HeatmapLegend } from './HeatmapLegend';

interface DiaryHeatmapProps {
  days: readonly DayTotal[];
  today: string;
  targetKcal: number;
  underIsGood: boolean;
  accent: string;
  onSelectDay?: ((day: string) => void) | undefined;
}

/** The diary as a calendar: which days were logged, and how close each came to the plan. */
export function DiaryHeatmap({ days, today, ...judged }: DiaryHeatmapProps) {
  const { targetKcal, accent } = judged;
  const firstDay = days[0]?.date ?? today;
  const cells = useMemo(
    () =>
      new Map(
        calendarCells(days, { from: firstDay, to: today }, targetKcal).map((cell) => [cell.date, cell]),
      ),
    [days, firstDay, targetKcal, today],
  );
  return (
    <>
      <MonthCalendar
        startsAt={today}
        endsAt={today}
        renderDay={({ dateKey, dayOfMonth, inMonth }) => (
          <View key={dateKey} style={styles.cell}>
            {inMonth && (
              <HeatmapSquare
                day={cells.get(dateKey) ?? { date: dateKey, kcal: null, ratio: null }}
                dayOfMonth={dayOfMonth}
                today={today}
                {...judged}
              />
            )}
          </View>
        )}
      />
      <HeatmapLegend accent={accent} isJudged={targetKcal > 0} />
    </>
  );
}

interface HeatmapSquareProps extends Omit<DiaryHeatmapProps, 'days'> {
  day: CalendarDay;
  dayOfMonth: number;
}

function HeatmapSquare({
  day: { date, kcal },
  dayOfMonth,
  today,
  targetKcal,
  underIsGood,
  accent,
  onSelectDay,
}: HeatmapSquareProps) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const colorOf = useVerdictColor(accent);
  const isLogged = kcal !== null;
  const verdict = judge(Math.round(kcal ?? 0), targetKcal, { dayIsOver: date < today, underIsGood });
  const isFilled = isLogged && verdict !== 'empty' && verdict !== 'pending';
  const style = [
    styles.square,
    { borderRadius: themeShape.radii.sm, backgroundColor: colorOf(isLogged ? verdict : 'empty') },
    date === today && { borderWidth: 1.5, borderColor: colorWithOpacity(colors.text, 0.5) },
  ];
  const name = weekdayDay(date, language);
  const label = isLogged
    ? t('{date}, {count} calories', { date: name, count: wholeText(kcal) })
    : t('{date}, not logged', { date: name });
  const number = (
    <Text
      variant="caption"
      color={isFilled ? 'textOnImage' : date > today ? 'textTertiary' : 'textSecondary'}
    >
      {dayOfMonth}
    </Text>
  );
  if (!isLogged || !onSelectDay) {
    return (
      <View {...readAs(label)} style={style}>
        {number}
      </View>
    );
  }
  return (
    <PressableOpacity
      accessibilityLabel={label}
      activeOpacity={0.6}
      haptic="selection"
      onPress={() => onSelectDay(date)}
      style={style}
    >
      {number}
    </PressableOpacity>
  );
}

/** Without a plan, a whole day is a good one. */
function judge(kcal: number, targetKcal: number, state: Parameters<typeof dayPillVerdict>[2]): DayVerdict {
  const isUnplanned = targetKcal <= 0 && isCompleteDay({ kcal }, targetKcal);
  return isUnplanned ? 'good' : dayPillVerdict(kcal, targetKcal, state);
}

const styles = StyleSheet.create({
  cell: { width: SEVENTH, aspectRatio: 1, padding: spacing.xs / 2 },
  square: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
