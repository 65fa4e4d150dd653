import {
  contrastRatio,
  getContrastingTextColor,
  luminance,
  readableThemeColor,
} from '@corvanta/shared/src/utils/colour/contrast';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { DEFAULT_COLOR_THEME } from './themeCatalogue';
import { THEME_SEEDS, type ThemeSeed } from './themeSeeds.table';
import type { ThemeAppearance, ThemeColors } from './themeTypes';

const cache = new Map<string, ThemeColors>();

/** The colours of a theme. An unknown id is drawn as the default theme, and a dark-only theme is always dark. */
export function getThemeColors(mode: ThemeAppearance, colorTheme: string): ThemeColors {
  const appearance = hasLightAppearance(colorTheme) ? mode : 'dark';
  const key = `${appearance} ${colorTheme}`;
  const known = cache.get(key);
  if (known) return known;

  const colors = growPalette(getThemeSeed(colorTheme), appearance);
  cache.set(key, colors);
  return colors;
}

export function hasLightAppearance(colorTheme: string): boolean {
  return !getThemeSeed(colorTheme).darkOnly;
}

export function getThemeSeed(colorTheme: string): ThemeSeed {
  const seed = THEME_SEEDS[colorTheme] ?? THEME_SEEDS[DEFAULT_COLOR_THEME];
  if (!seed) throw new Error('THEME_SEEDS needs an entry for the default theme.');
  return seed;
}

/** The dark colours for screens that switch black pixels off: a black ground under slightly darker cards. */
export function toOledColors(colors: ThemeColors): ThemeColors {
  return {
    ...colors,
    background: '#000000',
    card: mixHex(colors.card, '#000000', 0.4),
    surface: mixHex(colors.surface, '#000000', 0.25),
  };
}

interface Grounds {
  background: string;
  card: string;
  surface: string;
  text: string;
  textInverse: string;
}

function growPalette(seed: ThemeSeed, appearance: ThemeAppearance): ThemeColors {
  const isDark = appearance === 'dark';
  const grounds = isDark ? darkGrounds(seed.darkTint) : lightGrounds(seed.lightTint);
  const { background, card, surface, text, textInverse } = grounds;
  const everyGround = [background, card, surface];
  const readable = (colour: string, minimum?: number) => readableThemeColor(colour, everyGround, minimum);
  const soft = (colour: string) => mixHex(card, colour, isDark ? 0.24 : 0.16);
  const accentInk = (!isDark && seed.lightInk) || seed.accent;
  const primary = isDark ? readable(accentInk, 4.5) : readable(accentInk, 3);
  const error = readable('#d13a32');

  return {
    ...grounds,
    primary,
    primaryButton: visibleButton(seed.accent, background),
    onPrimaryButton: getContrastingTextColor(visibleButton(seed.accent, background)),
    primaryDark: mixHex(primary, '#000000', 0.22),
    primaryLight: soft(seed.accent),
    secondary: readable(seed.accent2, 3),
    primaryText: readable(accentInk),
    secondaryText: readable(seed.accent2),
    onSecondary: getContrastingTextColor(readable(seed.accent2, 3)),
    textSecondary: readable(mixHex(text, background, 0.3), 6.5),
    textTertiary: readable(mixHex(text, background, 0.45)),
    textInverse,
    textOnImage: '#ffffff',
    error,
    errorLight: soft(error),
    onError: getContrastingTextColor(error),
    success: readable('#23844a'),
    successLight: soft('#23844a'),
    warning: readable('#a8690a'),
    warningLight: soft('#c98412'),
    info: readable('#2b6cc4'),
    infoLight: soft('#2b6cc4'),
    danger: error,
    muted: mixHex(surface, text, 0.12),
    // Cards have the one and sections of rows the other, and they stand on the same pages: hardly a step apart.
    border: mixHex(card, text, isDark ? 0.16 : 0.13),
    borderLight: mixHex(card, text, isDark ? 0.12 : 0.09),
    skeleton: mixHex(surface, text, 0.05),
    divider: mixHex(card, text, isDark ? 0.1 : 0.075),
    overlay: '#000000',
    shadow: isDark ? '#000000' : mixHex(text, '#000000', 0.3),
  };
}

const lightGrounds = (tint: string): Grounds => ({
  background: mixHex('#f8f8f9', tint, 0.035),
  card: mixHex('#ffffff', tint, 0.008),
  surface: mixHex('#f1f1f3', tint, 0.08),
  text: mixHex('#14151a', tint, 0.06),
  textInverse: '#ffffff',
});

const darkGrounds = (tint: string): Grounds => ({
  background: mixHex('#0b0c0e', tint, 0.1),
  card: mixHex('#15161a', tint, 0.14),
  surface: mixHex('#202227', tint, 0.18),
  text: mixHex('#f5f5f7', tint, 0.03),
  textInverse: mixHex('#0b0c0e', tint, 0.1),
});

/** An accent as dark as the dark ground would leave a button without an outline: it turns light instead. */
function visibleButton(accent: string, background: string): string {
  if (luminance(background) > 0.5 || contrastRatio(accent, background) >= 2) return accent;
  return mixHex(accent, '#ffffff', 0.85);
}
