import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';
import { useTabBarFloatOffset } from './useTabBarClearance';

export const PAGE_FADE_LENGTH = spacing.xl;
/** The extra room, for `useTabBarPadding`, with which a page ends before it fades. */
export const PAGE_FADE_ROOM = spacing.lg + PAGE_FADE_LENGTH;

interface PageFadeProps {
  /** The height above the tab bar in which the page is hidden, such as behind a floating button. */
  above?: number | undefined;
}

/** Lets a page fade out above the tab bar. It is drawn after the scroll view, and before what floats over it. */
export function PageFade({ above = spacing.lg }: PageFadeProps) {
  const { background } = useThemeColors();
  const height = useTabBarFloatOffset(above + PAGE_FADE_LENGTH);
  return (
    <LinearGradient
      colors={[colorWithOpacity(background, 0), background]}
      locations={[0, PAGE_FADE_LENGTH / height]}
      style={[styles.fade, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
