import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { GoalDayStatus } from '@corvanta/shared/src/goals/goalStatistics';
import { useThemeColors } from '#/components/theme/useMobileTheme';

/** What each day of a goal is drawn in. */
export function useDayColors(accent: string): Readonly<Record<GoalDayStatus, string>> {
  const { text } = useThemeColors();
  return {
    kept: accent,
    logged: accent,
    covered: colorWithOpacity(accent, 0.35),
    partial: colorWithOpacity(accent, 0.35),
    missed: colorWithOpacity(text, 0.16),
    inactive: colorWithOpacity(text, 0.05),
  };
}
