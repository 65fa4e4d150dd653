import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import type { DayVerdict } from '@corvanta/shared/src/nutrition-stats/dayPillVerdict';
import { useCallback } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { ThemeColors } from '#/components/theme/themeTypes';

/** The colour of a day that was judged. */
export function ringColor(
  verdict: DayVerdict,
  accent: string,
  { text, warning, danger }: ThemeColors,
): string {
  switch (verdict) {
    case 'good':
      return accent;
    case 'pending':
      return colorWithOpacity(accent, 0.45);
    case 'warn':
      return warning;
    case 'bad':
      return danger;
    case 'neutral':
      return colorWithOpacity(text, 0.35);
    case 'empty':
      return colorWithOpacity(text, 0.07);
  }
}

export function useVerdictColor(accent: string) {
  const colors = useThemeColors();
  return useCallback((verdict: DayVerdict) => ringColor(verdict, accent, colors), [accent, colors]);
}
