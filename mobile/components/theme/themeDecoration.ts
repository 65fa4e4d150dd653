import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { getThemeColors } from './getThemeColors';
import { findDecoratedTheme } from './themeCatalogue';
import type { ThemeAppearance, ThemeBackgroundTexture, ThemeBorderStyle, ThemeChrome } from './themeTypes';

const PORTAL = 'portal';

/** The pattern behind the screens of a decorative or hidden theme. */
export function getThemeBackgroundTexture(
  colorTheme: string,
  mode: ThemeAppearance,
): ThemeBackgroundTexture | null {
  if (!findDecoratedTheme(colorTheme)) return null;
  const colors = getThemeColors(mode, colorTheme);
  const isLight = mode === 'light';
  if (colorTheme !== PORTAL) {
    return {
      variant: 'dots',
      dotColor: colors.secondary,
      dotOpacity: isLight ? 0.035 : 0.06,
      spacing: 28,
      radius: 1,
    };
  }
  return {
    variant: 'portal',
    dotColor: colors.primary,
    dotOpacity: isLight ? 0.07 : 0.15,
    spacing: 30,
    radius: 1.4,
    swirl: {
      ringColor: colors.primary,
      ringOpacity: isLight ? 0.2 : 0.42,
      glowColor: colors.secondary,
      starColors: [colors.primary, colors.secondary, colors.info, colors.warning],
      nebulaColor: isLight ? colors.secondary : '#8a4dff',
    },
  };
}

export function getThemeBorderStyle(colorTheme: string, mode: ThemeAppearance): ThemeBorderStyle | null {
  if (colorTheme !== PORTAL) return null;
  const { border, borderLight, info, primary, secondary, warning } = getThemeColors(mode, colorTheme);
  const isLight = mode === 'light';
  const drift = isLight ? 0.5 : 0.55;
  return {
    card: { color: borderLight, topColor: mixHex(borderLight, primary, drift * 0.7), width: 1 },
    outline: { color: border, topColor: mixHex(border, primary, drift), width: 1 },
    focus: info,
    ...(!isLight && {
      glow: { shadowColor: primary, shadowOpacity: 0.32, shadowRadius: 12 },
      chromeBorder: mixHex(border, info, 0.55),
    }),
    heroGradient: [primary, info, secondary],
    seriesCycle: [primary, info, secondary, '#41b0e8', warning, '#3d7bff', '#8a4dff', '#9bebff'],
    states: { pressedDriftMix: 0.6 },
    unstable: { seriesMix: 0.55 },
  };
}

export function getThemeChrome(colorTheme: string, mode: ThemeAppearance): ThemeChrome | null {
  if (colorTheme !== PORTAL) return null;
  const { primary, secondary } = getThemeColors(mode, colorTheme);
  return {
    spinner: { variant: 'portal', ringColor: primary, accentColor: secondary },
    dimensionStamp: {
      color: primary,
      opacity: mode === 'light' ? 0.16 : 0.26,
      codes: ['C-137', 'J19ζ7', '35-C', 'C-500A', 'K-22', 'D-99', 'ELSEWHERE'],
    },
    instability: { meanIntervalSec: 240, durationMs: 360 },
  };
}
