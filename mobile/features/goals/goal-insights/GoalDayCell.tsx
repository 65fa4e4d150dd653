import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import type { GoalDayStatus } from '@corvanta/shared/src/goals/goalStatistics';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';

interface GoalDayCellProps {
  /** YYYY-MM-DD. */
  day: string;
  status: GoalDayStatus;
  accent: string;
  isToday: boolean;
  /** It belongs to another month. */
  isFaint?: boolean | undefined;
  accessibilityLabel: string;
  onPress?: ((day: string) => void) | undefined;
}

/** How much of the accent a day shows. */
const SHARES: Partial<Record<GoalDayStatus, number>> = { kept: 1, logged: 1, covered: 0.35, partial: 0.35 };

/** A day of a goal's calendar. */
export function GoalDayCell({
  day,
  status,
  accent,
  isToday,
  isFaint = false,
  accessibilityLabel,
  onPress,
}: GoalDayCellProps) {
  const { text, surface } = useThemeColors();
  const share = SHARES[status] ?? 0;
  const fill = share > 0 ? colorWithOpacity(accent, share) : status === 'missed' ? surface : 'transparent';
  const content = (
    <View
      style={[
        styles.cell,
        { backgroundColor: fill, borderColor: isToday ? accent : 'transparent' },
        isFaint && styles.faint,
      ]}
    >
      <Text variant="labelSmall" color={share === 1 ? getContrastingTextColor(accent) : text}>
        {Number(day.slice(8))}
      </Text>
    </View>
  );
  if (!onPress) {
    return <View {...readAs(accessibilityLabel)}>{content}</View>;
  }
  return (
    <PressableOpacity accessibilityLabel={accessibilityLabel} haptic="light" onPress={() => onPress(day)}>
      {content}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  cell: {
    height: 40,
    borderRadius: 10,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faint: { opacity: 0.4 },
});
