import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '../press/PressableOpacity';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { SEVENTH } from '../type/tokens';

interface CalendarDayProps {
  dayOfMonth: number;
  inMonth: boolean;
  isSelected: boolean;
  isFilled: boolean;
  hasRing: boolean;
  accessibilityLabel: string;
  onPress: () => void;
}

/** A day of a `MonthCalendar` that can be pressed. */
export function CalendarDay({
  dayOfMonth,
  inMonth,
  isSelected,
  isFilled,
  hasRing,
  ...press
}: CalendarDayProps) {
  const { text, primaryButton, onPrimaryButton } = useThemeColors();
  return (
    <PressableOpacity
      {...press}
      accessibilityState={{ selected: isSelected }}
      haptic="selection"
      style={[styles.cell, !inMonth && styles.otherMonth]}
    >
      <View
        style={[
          styles.day,
          { borderColor: hasRing ? text : 'transparent' },
          isFilled && { backgroundColor: primaryButton },
        ]}
      >
        <Text variant={isFilled ? 'label' : 'body'} color={isFilled ? onPrimaryButton : 'text'}>
          {dayOfMonth}
        </Text>
      </View>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  cell: { width: SEVENTH, height: 46, alignItems: 'center', justifyContent: 'center' },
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
