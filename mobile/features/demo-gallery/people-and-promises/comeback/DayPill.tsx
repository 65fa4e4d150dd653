import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { COMEBACK_ACCENT } from './comeback.table';

interface DayPillProps {
  day: string;
  date: number;
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

export function DayPill({ day, date, name, isChosen, onPress }: DayPillProps) {
  const { card, borderLight } = useThemeColors();
  const look = isChosen
    ? { backgroundColor: COMEBACK_ACCENT, borderColor: COMEBACK_ACCENT }
    : { backgroundColor: card, borderColor: borderLight };
  return (
    <PressableScale
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      accessibilityState={{ checked: isChosen }}
      onPress={onPress}
      style={[styles.pill, look]}
    >
      <Text variant="tabLabel" color={isChosen ? '#ffffff' : 'textSecondary'}>
        {day}
      </Text>
      <Text variant="numberSmall" color={isChosen ? '#ffffff' : 'text'}>
        {date}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    minHeight: 66,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderWidth: 1,
    borderRadius: 22,
  },
});
