import { readableThemeColor } from '@corvanta/shared/src/utils/colour/contrast';
import { useThemeColors } from '../theme/useMobileTheme';

/** A chart's colour as letters on a card need it: as much darker or lighter as it takes to read them. */
export function useCardInk(): (color: string) => string {
  const { card } = useThemeColors();
  return (color) => readableThemeColor(color, [card]);
}
