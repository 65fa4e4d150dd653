import { SPORTS } from '@corvanta/shared/src/activity/sports';
import type { WeekHero } from '@corvanta/shared/src/activity/activity-week/weekHero';
import {
  amountLabel,
  type DayCell,
  toDayCell,
  type WeekDay,
} from '@corvanta/shared/src/activity/activity-week/weekSummary';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WeekBarsProps {
  days: readonly WeekDay[];
  mode: WeekHero['mode'];
  units: MeasurementSystem;
}

const HEIGHT = 56;
const LEAST_HEIGHT = 6;
const DOT = 5;

const heightOf = (cell: DayCell) => {
  if (cell.kind === 'done') return cell.segments.reduce((sum, { value }) => sum + value, 0);
  return 'plannedSec' in cell ? cell.plannedSec : 0;
};

/** A bar for each day, in the colours of what was done. A planned run is an outline until it is run. */
export function WeekBars({ days, mode, units }: WeekBarsProps) {
  const cells = days.map((day) => ({ day, cell: toDayCell(day) }));
  const highest = Math.max(...cells.map(({ cell }) => heightOf(cell)));
  return (
    <View style={[styles.week, highest > 0 && styles.withBars]}>
      {cells.map(({ day, cell }) => (
        <Day
          key={day.date}
          day={day}
          cell={cell}
          height={Math.max(LEAST_HEIGHT, (heightOf(cell) / (highest || 1)) * HEIGHT)}
          label={labelOf(cell, mode, units)}
        />
      ))}
    </View>
  );
}

function labelOf(cell: DayCell, mode: WeekHero['mode'], units: MeasurementSystem): string {
  if (cell.kind === 'planned') return `${Math.round(cell.plannedSec / 60)}m`;
  return cell.kind === 'done' ? amountLabel(heightOf(cell), mode, units) : '';
}

interface DayProps {
  day: WeekDay;
  cell: DayCell;
  height: number;
  label: string;
}

function Day({ day, cell, height, label }: DayProps) {
  const { language } = useLocalization();
  const { border, primaryButton } = useThemeColors();
  const isRecord = cell.kind === 'done' && cell.isRecord;
  return (
    <View style={styles.day}>
      <View style={styles.column}>
        {isRecord && <Icon name="trophy" size={11} color="primary" />}
        {label ? (
          <Text variant="tabLabel" color={isRecord ? 'primaryText' : 'textSecondary'} numberOfLines={1}>
            {label}
          </Text>
        ) : null}
        <View style={[styles.bar, { height }, cell.kind !== 'done' && { backgroundColor: border }]}>
          {cell.kind === 'done' &&
            cell.segments.map(({ value, colors }) => (
              <LinearGradient key={colors[0]} colors={[colors[1], colors[0]]} style={{ flex: value }} />
            ))}
          {cell.kind === 'planned' && <View style={[styles.planned, { borderColor: SPORTS.run.ramp[1] }]} />}
        </View>
      </View>
      <View style={styles.dots}>
        {cell.dots.slice(0, 3).map((color, place) => (
          <View key={place} style={[styles.dot, { backgroundColor: color }]} />
        ))}
      </View>
      <Text variant="tabLabel" color={day.when === 'today' ? 'primaryText' : 'textSecondary'}>
        {calendarDayText(day.date, language, { weekday: 'narrow' })}
      </Text>
      <View style={[styles.today, day.when === 'today' && { backgroundColor: primaryButton }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: spacing.xs },
  withBars: { height: HEIGHT + 56 },
  day: { flex: 1, alignItems: 'center', gap: 2 },
  column: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', gap: 2, width: '100%' },
  bar: { width: 18, borderRadius: 6, overflow: 'hidden' },
  planned: { flex: 1, borderWidth: 2, borderRadius: 6 },
  dots: { height: DOT, flexDirection: 'row', gap: 2 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  today: { width: 14, height: 2, borderRadius: 1 },
});
