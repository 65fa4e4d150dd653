import type { CalendarCell } from '@corvanta/shared/src/utils/calendarMonth';
import { StyleSheet, View } from 'react-native';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PressableOpacity } from '../press/PressableOpacity';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { SEVENTH } from '../type/tokens';
import { calendarDayText, MonthCalendar } from './MonthCalendar';

interface CalendarDatePickerProps {
  /** All days are YYYY-MM-DD. */
  value: string | null;
  /** The days between the two lie on a band. */
  range?: { start: string | null; end: string | null } | undefined;
  minDate?: string | undefined;
  maxDate?: string | undefined;
  /** They have a dot. */
  markedDays?: ReadonlySet<string> | undefined;
  onChange: (day: string) => void;
}

/** A month from which a day, or the first and last of several, is picked. */
export function CalendarDatePicker({
  value,
  range,
  minDate,
  maxDate,
  markedDays,
  onChange,
}: CalendarDatePickerProps) {
  const today = useToday();
  const { start, end } = range ?? {};
  return (
    <MonthCalendar
      startsAt={value ?? start ?? minDate ?? today}
      endsAt={maxDate}
      renderDay={(cell) => {
        const { dateKey } = cell;
        return (
          <DayCell
            key={dateKey}
            cell={cell}
            isToday={dateKey === today}
            isSelected={[value, start, end].includes(dateKey)}
            isBetween={Boolean(start && end) && dateKey > (start ?? '') && dateKey < (end ?? '')}
            isMarked={markedDays?.has(dateKey) ?? false}
            isOutside={
              (minDate !== undefined && dateKey < minDate) || (maxDate !== undefined && dateKey > maxDate)
            }
            onPress={() => onChange(dateKey)}
          />
        );
      }}
    />
  );
}

interface DayCellProps {
  cell: CalendarCell;
  isToday: boolean;
  isSelected: boolean;
  isBetween: boolean;
  isMarked: boolean;
  isOutside: boolean;
  onPress: () => void;
}

function DayCell({ cell, isToday, isSelected, isBetween, isMarked, isOutside, onPress }: DayCellProps) {
  const { language } = useLocalization();
  const { text, border, surface, textTertiary, primaryButton, onPrimaryButton } = useThemeColors();
  const { dateKey, dayOfMonth, inMonth } = cell;
  if (!inMonth) return <View style={styles.cell} />;
  const ink = isSelected ? onPrimaryButton : isOutside ? textTertiary : text;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={calendarDayText(dateKey, language, {
        weekday: 'long',
        month: 'long',
        day: 'numeric',
      })}
      accessibilityState={{ selected: isSelected, disabled: isOutside }}
      disabled={isOutside}
      haptic="selection"
      onPress={onPress}
      style={styles.cell}
    >
      {isBetween && <View style={[styles.band, { backgroundColor: surface }]} />}
      <View
        style={[
          styles.day,
          isSelected && { backgroundColor: primaryButton },
          !isSelected && isToday && { borderWidth: 1, borderColor: border },
          isOutside && !isSelected && styles.faded,
        ]}
      >
        <Text variant={isSelected || isToday ? 'label' : 'body'} color={ink}>
          {dayOfMonth}
        </Text>
        {isMarked && <View style={[styles.dot, { backgroundColor: isSelected ? onPrimaryButton : text }]} />}
      </View>
    </PressableOpacity>
  );
}

const SIDE = 40;

const styles = StyleSheet.create({
  cell: { width: SEVENTH, height: 46, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', left: 0, right: 0, height: SIDE },
  day: { width: SIDE, height: SIDE, borderRadius: SIDE / 2, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.45 },
  dot: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
