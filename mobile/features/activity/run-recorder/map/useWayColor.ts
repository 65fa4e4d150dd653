import { getGradientColors } from '@corvanta/shared/src/activity/catalogue';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The colour of the activity, as it reads on the theme's map. */
export function useWayColor(activityId: string): string {
  const { isDark } = useMobileTheme();
  const [light, dark] = getGradientColors(activityId);
  return isDark ? light : dark;
}
