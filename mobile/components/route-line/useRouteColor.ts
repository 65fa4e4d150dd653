import { getGradientColors } from '@corvanta/shared/src/activity/catalogue';
import { activityGlyphName } from '@corvanta/shared/src/activity/activityTypes';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The colour of what the route is for, as it reads on the theme's ground. */
export function useRouteColor(activityType: SavedRoute['activityType']): string {
  const { isDark } = useMobileTheme();
  const [light, dark] = getGradientColors(activityGlyphName(activityType));
  return isDark ? light : dark;
}
