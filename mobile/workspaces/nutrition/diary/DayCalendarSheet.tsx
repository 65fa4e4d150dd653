import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText, MonthCalendar } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DayCalendarSheetProps {
  visible: boolean;
  day: string;
  today: string;
  onPick: (day: string) => void;
  onClose: () => void;
}

/** The way to a day that is further away than the week. */
export function DayCalendarSheet({ visible, day, today, onPick, onClose }: DayCalendarSheetProps) {
  const { t, language } = useLocalization();
  const { text, primaryButton, onPrimaryButton } = useThemeColors();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Choose a day')}>
      <View style={styles.content}>
        <MonthCalendar
          startsAt={day}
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
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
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
