import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PressableOpacity } from '../press/PressableOpacity';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { calendarDayText, MonthCalendar } from './MonthCalendar';

interface DayCalendarProps {
  /** YYYY-MM-DD */
  day: string | undefined;
  /** In whose month the calendar opens while no day is chosen. */
  likelyDay?: string | undefined;
  today: string;
  onPick: (day: string) => void;
}

/** A month to choose a day from. */
export function DayCalendar({ day, likelyDay, today, onPick }: DayCalendarProps) {
  const { language } = useLocalization();
  const { text, primaryButton, onPrimaryButton } = useThemeColors();
  return (
    <MonthCalendar
      startsAt={day ?? likelyDay ?? today}
      renderDay={({ dateKey, dayOfMonth, inMonth }) => {
        const isSelected = dateKey === day;
        return (
          <PressableOpacity
            key={dateKey}
            accessibilityLabel={calendarDayText(dateKey, language, { day: 'numeric', month: 'long' })}
            accessibilityState={{ selected: isSelected }}
            haptic="selection"
            onPress={() => onPick(dateKey)}
            style={[styles.cell, !inMonth && styles.otherMonth]}
          >
            <View
              style={[
                styles.day,
                { borderColor: dateKey === today ? text : 'transparent' },
                isSelected && { backgroundColor: primaryButton },
              ]}
            >
              <Text variant={isSelected ? 'label' : 'body'} color={isSelected ? onPrimaryButton : 'text'}>
                {dayOfMonth}
              </Text>
            </View>
          </PressableOpacity>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  cell: { width: `${100 / 7}%`, height: 46, alignItems: 'center', justifyContent: 'center' },
  otherMonth: { opacity: 0.3 },
  day: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
