import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { useDuoContentWidth } from '#/components/two-pane/duoContexts';

const WIDEST_FULL = 600;
const CARD_WIDTH = 440;
const EMPTY_HEIGHT = 150;

export interface HeroFrame {
  style: ViewStyle;
  /** How far down the page it reaches. */
  end: number;
  /** The height of the phone's status bar where the picture lies below it, or 0. */
  statusBarHeight: number;
}

/**
 * The video or picture at the top of the page. It fills a phone's width and is a card on wider screens. It is square
 * like the demonstrations, so that no head or feet are cut off.
 */
export function useHeroFrame(hasPicture: boolean): HeroFrame {
  const { top } = useSafeAreaInsets();
  const { radii } = useThemeShape();
  const screenWidth = useDuoContentWidth();
  if (screenWidth > WIDEST_FULL) {
    const marginTop = top + 16;
    const height = hasPicture ? CARD_WIDTH : EMPTY_HEIGHT;
    return {
      style: { width: CARD_WIDTH, height, marginTop, borderRadius: radii.xl },
      end: marginTop + height,
      statusBarHeight: 0,
    };
  }
  const height = top + (hasPicture ? screenWidth : EMPTY_HEIGHT);
  const corners = { borderBottomLeftRadius: radii.xl, borderBottomRightRadius: radii.xl };
  return { style: { width: screenWidth, height, ...corners }, end: height, statusBarHeight: top };
}
