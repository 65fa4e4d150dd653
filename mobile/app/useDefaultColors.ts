import { useSyncExternalStore } from 'react';
import { getThemeColors } from '#/components/theme/getThemeColors';
import { DEFAULT_COLOR_THEME } from '#/components/theme/themeCatalogue';
import { getSystemScheme, onSystemSchemeChange } from '#/platform/appearance/appearance';

/** For what is drawn without a person's theme: before it is loaded, or because drawing with it has failed. */
export const useDefaultColors = () =>
  getThemeColors(useSyncExternalStore(onSystemSchemeChange, getSystemScheme), DEFAULT_COLOR_THEME);
