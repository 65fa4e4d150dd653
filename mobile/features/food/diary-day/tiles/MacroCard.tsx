import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { DiaryWeekDay } from '@corvanta/shared/src/food/nutrition/diary/diaryWeek';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CHART_HEIGHT, type MacroColumn, macroColumns } from './macroColumns';
import { nutrientAmount, type NutrientTileRecord } from './nutrientTileFor';

interface MacroCardProps {
  /** The nutrient on the selected day. */
  tile: NutrientTileRecord;
  week: readonly DiaryWeekDay[];
  today: string;
  selectedDay: string;
  onSelectDay: (day: string) => void;
}

/** One nutrient over a week. A press on a day selects it. */
export function MacroCard({ tile, week, today, selectedDay, onSelectDay }: MacroCardProps) {
  const { t, language } = useLocalization();
  const { colors } = useMobileTheme();
  const { value, goal, unit, color } = tile;
  const amount = nutrientAmount(tile.key);
  const { columns, goalHeight } = macroColumns(week, { today, amount, goal });
  const format = { weekday: 'long', day: 'numeric', month: 'long' } as const;
  return (
    <View style={styles.card}>
      <View>
        <Text color="textSecondary">{calendarDayText(selectedDay, language, format)}</Text>
        <Text variant="numberLarge">
          {value}
          {unit}
          {goal !== null && (
            <Text color="textSecondary"> {t('of {amount}', { amount: `${goal}${unit}` })}</Text>
          )}
        </Text>
      </View>
      <View>
        {goalHeight !== null && (
          <View
            aria-hidden
            style={[styles.goal, { top: CHART_HEIGHT - goalHeight, borderColor: colors.textTertiary }]}
          />
        )}
        <View style={styles.columns}>
          {columns.map((column) => (
            <DayColumn
              key={column.day}
              column={column}
              color={color}
              selected={column.day === selectedDay}
              label={parseYmd(column.day).toLocaleDateString(toDeviceLocale(language), { weekday: 'narrow' })}
              spoken={t('{day}: {amount}', {
                day: calendarDayText(column.day, language, format),
                amount: `${Math.round(column.value)}${unit}`,
              })}
              onPress={() => onSelectDay(column.day)}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

interface DayColumnProps {
  column: MacroColumn;
  color: string;
  selected: boolean;
  label: string;
  spoken: string;
  onPress: () => void;
}

function DayColumn({ column, color, selected, label, spoken, onPress }: DayColumnProps) {
  const { colors, themeShape } = useMobileTheme();
  const { height, isFuture } = column;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={spoken}
      accessibilityState={{ selected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.column,
        { borderRadius: themeShape.radii.sm },
        selected && { backgroundColor: colors.surface },
      ]}
    >
      <View style={styles.chart}>
        <View
          style={[
            styles.bar,
            {
              height,
              backgroundColor: selected ? color : colorWithOpacity(color, 0.55),
            },
          ]}
        />
      </View>
      <Text
        variant="tabLabel"
        color={selected ? 'text' : 'textTertiary'}
        style={isFuture && !selected && styles.future}
      >
        {label}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  goal: { position: 'absolute', left: 0, right: 0, borderTopWidth: 1, borderStyle: 'dashed' },
  columns: { flexDirection: 'row', gap: spacing.xs },
  column: { flex: 1, alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.sm },
  chart: { height: CHART_HEIGHT, justifyContent: 'flex-end', alignSelf: 'stretch', alignItems: 'center' },
  bar: { width: '56%', maxWidth: 28, borderRadius: 4 },
  future: { opacity: 0.5 },
});
