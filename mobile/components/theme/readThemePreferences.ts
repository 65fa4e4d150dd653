import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { DEFAULT_COLOR_THEME, isKnownColorTheme } from './themeCatalogue';
import type { DarkVariant, ThemeMode, ThemePreferences } from './themeTypes';

const MODES: readonly ThemeMode[] = ['light', 'dark', 'system'];
const DARK_VARIANTS: readonly DarkVariant[] = ['dark', 'oled'];

/** Reads stored choices one by one: a damaged one falls back without taking the others along. */
export function readThemePreferences(stored: string | null): ThemePreferences {
  const record = parseRecord(stored);
  const { colorTheme } = record;
  return {
    colorTheme:
      typeof colorTheme === 'string' && isKnownColorTheme(colorTheme) ? colorTheme : DEFAULT_COLOR_THEME,
    themeMode: MODES.find((mode) => mode === record['themeMode']) ?? 'system',
    darkTheme: DARK_VARIANTS.find((variant) => variant === record['darkTheme']) ?? 'dark',
  };
}
