import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { BlurTint } from 'expo-blur';
import { useMemo } from 'react';
import type { ThemeColors } from '../theme/themeTypes';
import { useMobileTheme } from '../theme/useMobileTheme';

export interface GlassPalette {
  /** Fill of a glass pill or card, under the blur. */
  background: string;
  border: string;
  /** Fill and outline of a control that stands on glass. */
  raisedBackground: string;
  raisedBorder: string;
  blurTint: BlurTint;
  /** Stands in for the blur where there is none. */
  blurFallbackColor: string;
  /** The tint laid over the blur. */
  overlayColors: readonly [string, string, ...string[]];
}

export function useGlassPalette(): GlassPalette {
  const { colors, isDark } = useMobileTheme();
  return useMemo(() => getGlassPalette(colors, isDark), [colors, isDark]);
}

/** Glass stays so opaque that text reads on it whatever lies below. */
function getGlassPalette({ card, text }: ThemeColors, isDark: boolean): GlassPalette {
  const raised = mixHex(card, text, isDark ? 0.14 : 0.06);
  return {
    background: colorWithOpacity(card, isDark ? 0.5 : 0.55),
    border: colorWithOpacity(text, isDark ? 0.14 : 0.08),
    raisedBackground: colorWithOpacity(raised, 0.85),
    raisedBorder: colorWithOpacity(text, isDark ? 0.18 : 0.1),
    blurTint: isDark ? 'dark' : 'light',
    blurFallbackColor: colorWithOpacity(card, 0.94),
    overlayColors: [
      colorWithOpacity(card, isDark ? 0.45 : 0.5),
      colorWithOpacity(card, isDark ? 0.25 : 0.28),
    ],
  };
}
