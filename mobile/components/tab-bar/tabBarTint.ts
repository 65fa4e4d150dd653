import { contrastRatio } from '@corvanta/shared/src/colour/contrast';
import type { ThemeColors } from '../theme/themeTypes';

const READABLE = 3;

/** The active tab's colour: the accent, where it can be told from the background. */
export const tabBarTint = (accent: string, colors: ThemeColors): string =>
  contrastRatio(accent, colors.background) >= READABLE ? accent : colors.text;
