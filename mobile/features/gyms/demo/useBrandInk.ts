import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { useThemeColors } from '#/components/theme/useMobileTheme';

const SEEN = 2.2;

/** A gym's colour for bars and lines on a card: a black one must not vanish at night, nor a yellow one by day. */
export function useBrandInk(color: string): string {
  const { card } = useThemeColors();
  return readableThemeColor(color, [card], SEEN);
}
