import { use, useSyncExternalStore } from 'react';
import { getThemeColors } from '#/components/theme/getThemeColors';
import { DEFAULT_COLOR_THEME } from '#/components/theme/themeCatalogue';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { MobileThemeContext } from '#/components/theme/useMobileTheme';
import { getSystemScheme, onSystemSchemeChange } from '#/platform/appearance/appearance';

/** The person's colours, or the default theme's until they are loaded. */
export function useEarlyColors(): ThemeColors {
  const scheme = useSyncExternalStore(onSystemSchemeChange, getSystemScheme);
  return use(MobileThemeContext)?.colors ?? getThemeColors(scheme, DEFAULT_COLOR_THEME);
}
