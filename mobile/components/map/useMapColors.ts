import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { useMemo } from 'react';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import type { MapColors } from '#/platform/map/mapModel';

/** A map that belongs to the theme: land a little off the page's ground, water towards blue. */
export function useMapColors(): MapColors {
  const { colors, isDark } = useMobileTheme();
  const { background, text, info } = colors;
  return useMemo(
    () => ({
      land: mixHex(background, text, isDark ? 0.01 : 0.05),
      water: mixHex(background, info, isDark ? 0.18 : 0.25),
      borders: mixHex(background, text, isDark ? 0.12 : 0.14),
    }),
    [background, info, isDark, text],
  );
}
