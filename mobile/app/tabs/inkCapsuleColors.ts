import {
  contrastRatio,
  getContrastingTextColor,
  WHITE_INK_MINIMUM,
} from '@corvanta/shared/src/utils/colour/contrast';
import type { ThemeColors } from '#/components/theme/themeTypes';

const WHITE = '#ffffff';
const READABLE = 3;

/** The capsule behind the open tab, and what is written on it. */
export function inkCapsuleColors({ primaryButton: fill, onPrimaryButton }: ThemeColors) {
  const ink =
    contrastRatio(fill, WHITE) >= WHITE_INK_MINIMUM
      ? WHITE
      : contrastRatio(fill, onPrimaryButton) >= READABLE
        ? onPrimaryButton
        : getContrastingTextColor(fill);
  return { fill, label: ink, icon: ink };
}
