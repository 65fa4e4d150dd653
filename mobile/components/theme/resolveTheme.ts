import { getThemeColors, hasLightAppearance, toOledColors } from './getThemeColors';
import { getThemeFont, getThemeFontFamilies } from './getThemeFont';
import { getThemeShape } from './getThemeShape';
import { getThemeBackgroundTexture, getThemeBorderStyle, getThemeChrome } from './themeDecoration';
import type { DarkVariant, MobileTheme, ThemeAppearance, ThemeMode } from './themeTypes';

export interface ThemeChoice {
  colorTheme: string;
  /** The appearance that the person or a lock asks for. */
  appearance: ThemeAppearance;
  darkTheme: DarkVariant;
  loadedFamilies: ReadonlySet<string>;
}

/** The part of the theme that depends only on the person's choice. The provider adds the functions. */
export type ResolvedTheme = Pick<
  MobileTheme,
  | 'colors'
  | 'effectiveTheme'
  | 'isDark'
  | 'colorTheme'
  | 'themeFont'
  | 'themeShape'
  | 'themeBorder'
  | 'themeChrome'
  | 'backgroundTexture'
>;

export function resolveTheme({
  colorTheme,
  appearance,
  darkTheme,
  loadedFamilies,
}: ThemeChoice): ResolvedTheme {
  const effectiveTheme = hasLightAppearance(colorTheme) ? appearance : 'dark';
  const isDark = effectiveTheme === 'dark';
  const colors = getThemeColors(effectiveTheme, colorTheme);
  const themeFont = getThemeFont(colorTheme);
  const fontReady = getThemeFontFamilies(colorTheme).every((family) => loadedFamilies.has(family));
  return {
    colors: isDark && darkTheme === 'oled' ? toOledColors(colors) : colors,
    effectiveTheme,
    isDark,
    colorTheme,
    ...(themeFont && fontReady && { themeFont }),
    themeShape: getThemeShape(colorTheme),
    themeBorder: getThemeBorderStyle(colorTheme, effectiveTheme),
    themeChrome: getThemeChrome(colorTheme, effectiveTheme),
    backgroundTexture: getThemeBackgroundTexture(colorTheme, effectiveTheme),
  };
}

export function chosenAppearance(
  mode: ThemeMode,
  system: ThemeAppearance,
  darkLocks: number,
): ThemeAppearance {
  if (darkLocks > 0) return 'dark';
  return mode === 'system' ? system : mode;
}
