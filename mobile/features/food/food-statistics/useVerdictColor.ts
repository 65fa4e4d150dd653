import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { DayVerdict } from '@corvanta/shared/src/food/nutrition-stats/dayPillVerdict';
import { useCallback } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';

/** Fills that can be told from the accent and from each other, in light and in dark. */
export const OFF_PLAN = { warn: '#E3A02F', bad: '#D9574A' };

/** The colour of a day that was judged. */
export function ringColor(verdict: DayVerdict, accent: string, text: string): string {
  switch (verdict) {
    case 'good':
      return accent;
    case 'pending':
      return colorWithOpacity(accent, 0.45);
    case 'warn':
      return OFF_PLAN.warn;
    case 'bad':
      return OFF_PLAN.bad;
    case 'neutral':
      return colorWithOpacity(text, 0.35);
    case 'empty':
      return colorWithOpacity(text, 0.07);
  }
}

export function useVerdictColor(accent: string) {
  const { text } = useThemeColors();
  return useCallback((verdict: DayVerdict) => ringColor(verdict, accent, text), [accent, text]);
}
