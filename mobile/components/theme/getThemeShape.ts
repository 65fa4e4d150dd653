import { getThemeSeed } from './getThemeColors';
import type { ThemePill, ThemeRadii, ThemeShape } from './themeTypes';

const SOFT: ThemeRadii = { sm: 8, md: 12, lg: 16, xl: 20, '2xl': 28, full: 999 };
const CRISP: ThemeRadii = { sm: 3, md: 5, lg: 8, xl: 10, '2xl': 14, full: 999 };
const ROUND: ThemeRadii = { sm: 10, md: 16, lg: 22, xl: 28, '2xl': 36, full: 999 };

const UPRIGHT: ThemePill = { variant: 'rounded', radius: 999, skewX: '0deg', contentSkewX: '0deg' };
const SLANTED: ThemePill = { variant: 'trapezoid', radius: 6, skewX: '-10deg', contentSkewX: '10deg' };

const SHAPES: Readonly<Record<'soft' | 'crisp' | 'round' | 'slanted', ThemeShape>> = {
  soft: { radii: SOFT, pill: UPRIGHT },
  crisp: { radii: CRISP, pill: { ...UPRIGHT, radius: 8 } },
  round: { radii: ROUND, pill: UPRIGHT },
  slanted: { radii: CRISP, pill: SLANTED },
};

export function getThemeShape(colorTheme: string): ThemeShape {
  return SHAPES[getThemeSeed(colorTheme).shape ?? 'soft'];
}
