import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { mealPlanWeeks } from '@corvanta/shared/src/food/meal-plans/mealPlanWeeks';
import { dateForDayIndex } from '@corvanta/shared/src/food/meal-plans/planDates';
import { dayTotals, loggedMealCounts, targetsForDay } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { parseYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { memo, useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSettledPage } from '#/hooks/useSettledPage';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { formatDate } from '#/lib/localization/formatDate';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PlanDayStripProps {
  plan: Pick<MealPlanDocument, 'days' | 'library' | 'startDate' | 'targets'>;
  selectedDayIndex: number;
  onSelect: (dayIndex: number) => void;
  /** Without it, the plan can't grow here. */
  onAddWeek?: (() => void) | undefined;
  accent: string;
}

const COLUMNS = [0, 1, 2, 3, 4, 5, 6];

/** The days of a plan, a week at a time, with a page at the end that adds another. */
export const PlanDayStrip = memo(function PlanDayStrip({
  plan,
  selectedDayIndex,
  onSelect,
  onAddWeek,
  accent,
}: PlanDayStripProps) {
  const [width, onLayout] = useShownWidth();
  const weekStart = useWeekStartsOn();
  const weeks = mealPlanWeeks(plan, weekStart);
  const pages = useRef<FlatList<number>>(null);
  const selectedWeek = Math.max(
    0,
    weeks.findIndex(({ dayIndexes }) => dayIndexes.includes(selectedDayIndex)),
  );
  // A plan that begins in the middle of a week leaves the days before it empty.
  const columnOf = (dayIndex: number) => {
    const week = weeks.find(({ dayIndexes }) => dayIndexes.includes(dayIndex));
    const place = week ? dayIndex - week.startDayIndex : 0;
    return week === weeks[0] && plan.startDate && week
      ? 7 - Math.max(week.dayCount, firstWeekLength) + place
      : place;
  };
  const firstWeekLength = plan.startDate ? 7 - ((parseYmd(plan.startDate).getDay() - weekStart + 7) % 7) : 7;
  useEffect(() => {
    if (width > 0) pages.current?.scrollToIndex({ index: selectedWeek });
  }, [selectedWeek, width]);

  const onScroll = useSettledPage(width, (page) => {
    const week = weeks[page];
    if (!week || week.dayIndexes.includes(selectedDayIndex)) return;
    const column = columnOf(selectedDayIndex);
    const next = week.dayIndexes.find((dayIndex) => columnOf(dayIndex) >= column) ?? week.dayIndexes.at(-1);
    if (next !== undefined) onSelect(next);
  });
  return (
    <View onLayout={onLayout} style={styles.strip}>
      {width > 0 && (
        <FlatList
          key={width}
          ref={pages}
          horizontal
          pagingEnabled
          data={onAddWeek ? [...weeks.keys(), weeks.length] : [...weeks.keys()]}
          extraData={{ plan, selectedDayIndex }}
          keyExtractor={String}
          getItemLayout={(_data, index) => ({ length: width, offset: width * index, index })}
          initialScrollIndex={selectedWeek}
          showsHorizontalScrollIndicator={false}
          initialNumToRender={1}
          windowSize={3}
          onScroll={onScroll}
          scrollEventThrottle={16}
          renderItem={({ item }) => {
            const week = weeks[item];
            return (
              <View style={[styles.week, { width }]}>
                {week
                  ? COLUMNS.map((column) => {
                      const dayIndex = week.dayIndexes.find((index) => columnOf(index) === column);
                      return dayIndex === undefined ? (
                        <View key={column} style={styles.slot} />
                      ) : (
                        <DayTab
                          key={column}
                          {...{ plan, dayIndex, accent, onSelect }}
                          isSelected={dayIndex === selectedDayIndex}
                        />
                      );
                    })
                  : onAddWeek && <AddWeek accent={accent} onPress={onAddWeek} />}
              </View>
            );
          }}
        />
      )}
    </View>
  );
});

interface DayTabProps extends Pick<PlanDayStripProps, 'plan' | 'accent' | 'onSelect'> {
  dayIndex: number;
  isSelected: boolean;
}

function DayTab({ plan, dayIndex, accent, onSelect, isSelected }: DayTabProps) {
  const { t, language } = useLocalization();
  const { surface, borderLight, textTertiary } = useThemeColors();
  const day = plan.days[dayIndex];
  if (!day) return <View style={styles.slot} />;
  const date = dateForDayIndex(plan, dayIndex);
  const label = date ? formatDate(parseYmd(date), language, { weekday: 'short' }) : t('Day');
  const sub = date ? String(parseYmd(date).getDate()) : String(dayIndex + 1);
  const kcal = Math.round(dayTotals(day, plan.library).kcal);
  const goal = targetsForDay(plan, day)?.kcal ?? 0;
  const { planned, logged } = loggedMealCounts([day]);
  const isLogged = planned > 0 && logged === planned;
  const progress = goal > 0 ? clamp(kcal / goal, 0, 1) : kcal > 0 ? 1 : 0;
  const values = { day: label, date: sub, kcal };
  return (
    <PressableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      accessibilityLabel={
        isLogged
          ? t('{day} {date}, {kcal} calories planned, all logged', values)
          : t('{day} {date}, {kcal} calories planned', values)
      }
      activeOpacity={0.75}
      haptic="selection"
      onPress={() => onSelect(dayIndex)}
      style={[
        styles.slot,
        styles.tab,
        {
          backgroundColor: isSelected ? surface : 'transparent',
          borderColor: isSelected ? accent : borderLight,
        },
      ]}
    >
      <Text variant="tabLabel" color={date === todayIso() ? accent : 'textTertiary'} style={styles.label}>
        {label}
      </Text>
      <Text variant="label">{sub}</Text>
      <View style={[styles.track, { backgroundColor: borderLight }]}>
        <View
          style={[
            styles.bar,
            { width: `${Math.round(100 * progress)}%`, backgroundColor: isLogged ? accent : textTertiary },
          ]}
        />
      </View>
    </PressableOpacity>
  );
}

function AddWeek({ accent, onPress }: { accent: string; onPress: () => void }) {
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={t('Add another week to this plan')}
      activeOpacity={0.75}
      onPress={onPress}
      style={[styles.add, { borderColor: borderLight }]}
    >
      <Icon name="add" size={17} color={accent} />
      <Text variant="label" color={accent}>
        {t('Add another week')}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  strip: { height: 72 },
  week: { flexDirection: 'row', gap: spacing.xs },
  slot: { flex: 1, height: 72 },
  tab: { borderWidth: 1, borderRadius: 14, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { textTransform: 'uppercase', letterSpacing: 0.3 },
  track: { width: 26, height: 3, borderRadius: 2, marginTop: spacing.xs, overflow: 'hidden' },
  bar: { height: 3, borderRadius: 2 },
  add: {
    flex: 1,
    height: 72,
    flexDirection: 'row',
    gap: 7,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 14,
    borderStyle: 'dashed',
  },
});
