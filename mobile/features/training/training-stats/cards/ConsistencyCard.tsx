import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { addDaysYmd, daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StatsSection } from '#/components/stats/StatsSection';

const WEEKS = 52;
const CELL = 15;
const STEP = CELL + 4;
const MONTH_ROOM = 20;

/** Each day of the last year, with or without training. */
export function ConsistencyCard({ todayIso }: { todayIso: string }) {
  const { t, language } = useLocalization();
  const weekStart = useWeekStartsOn();
  const { primaryButton, surface } = useThemeColors();
  const scroll = useRef<ScrollViewInstance>(null);
  const live = useMemo(() => optional.observeFinishedLogs(), []);
  const { value: logs } = useLive(live);
  const counts = useMemo(() => {
    const byDay = new Map<string, number>();
    for (const { endedAtMs } of logs ?? []) {
      const day = toLocalYmd(new Date(endedAtMs));
      byDay.set(day, (byDay.get(day) ?? 0) + 1);
    }
    return byDay;
  }, [logs]);

  const firstDay = addDaysYmd(weekStartIso(todayIso, weekStart), -7 * (WEEKS - 1));
  const days = Array.from({ length: daysBetween(firstDay, todayIso) + 1 }, (_, index) =>
    addDaysYmd(firstDay, index),
  );
  const trainedWeeks = new Set(days.flatMap((day, index) => (counts.has(day) ? Math.floor(index / 7) : [])))
    .size;
  const fillOf = (count: number) =>
    count === 0 ? surface : count === 1 ? colorWithOpacity(primaryButton, 0.55) : primaryButton;
  const months = days.flatMap((day, index) =>
    day.endsWith('-01') ? [{ day, x: Math.floor(index / 7) * STEP }] : [],
  );
  return (
    <StatsSection
      title={t('Consistency')}
      line={t('{count} of the last {weeks} weeks with training.', { count: trainedWeeks, weeks: WEEKS })}
    >
      <View style={styles.calendar}>
        <View aria-hidden style={styles.weekdays}>
          {days.slice(0, 7).map((day) => (
            <Text key={day} variant="tabLabel" color="textTertiary" align="center" style={styles.weekday}>
              {calendarDayText(day, language, { weekday: 'narrow' })}
            </Text>
          ))}
        </View>
        <ScrollView
          ref={scroll}
          horizontal
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
        >
          <View aria-hidden>
            {months.map(({ day, x }) => (
              <Text key={day} variant="tabLabel" color="textTertiary" style={[styles.month, { left: x }]}>
                {calendarDayText(day, language, { month: 'short' })}
              </Text>
            ))}
            <View style={styles.days}>
              <Svg width={WEEKS * STEP} height={7 * STEP}>
                {days.map((day, index) => (
                  <Rect
                    key={day}
                    x={Math.floor(index / 7) * STEP}
                    y={(index % 7) * STEP}
                    width={CELL}
                    height={CELL}
                    rx={4}
                    fill={fillOf(counts.get(day) ?? 0)}
                  />
                ))}
              </Svg>
            </View>
          </View>
        </ScrollView>
      </View>
      <View style={styles.legend}>
        <LegendItem color={fillOf(1)} label={t('One workout')} />
        <LegendItem color={fillOf(2)} label={t('Two or more')} />
      </View>
    </StatsSection>
  );
}

const LegendItem = ({ color, label }: { color: string; label: string }) => (
  <View style={styles.item}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text variant="caption" color="textSecondary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  calendar: { flexDirection: 'row', gap: spacing.sm },
  weekdays: { marginTop: MONTH_ROOM },
  weekday: { height: STEP, lineHeight: CELL },
  month: { position: 'absolute', top: 0 },
  days: { marginTop: MONTH_ROOM },
  legend: { flexDirection: 'row', gap: spacing.lg },
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
