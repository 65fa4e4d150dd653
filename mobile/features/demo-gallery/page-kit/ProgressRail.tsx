import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SCROLL_REVEAL_HEADER_ROW_HEIGHT } from '#/components/header/ScrollRevealHeader';
import { usePageAccent } from './pageAccent';
import { usePageOfSection } from './usePageScroll';

interface ProgressRailProps {
  /** The offset at which the page's bar has fully appeared, and the line with it. */
  revealAt: number;
  fadeDistance: number;
}

/** How much of the page is read, as a thin line below its bar. */
export function ProgressRail({ revealAt, fadeDistance }: ProgressRailProps) {
  const { top } = useSafeAreaInsets();
  const { accent } = usePageAccent();
  const { scrollY, contentHeight, viewportHeight } = usePageOfSection();
  const filled = useAnimatedStyle(() => {
    const distance = Math.max(1, contentHeight.value - viewportHeight.value);
    return {
      opacity: interpolate(scrollY.value, [revealAt - fadeDistance, revealAt], [0, 1], 'clamp'),
      transform: [{ scaleX: Math.min(1, Math.max(0, scrollY.value / distance)) }],
    };
  });
  return (
    <View style={[styles.rail, { top: top + SCROLL_REVEAL_HEADER_ROW_HEIGHT - 1 }]}>
      <Animated.View style={[styles.fill, { backgroundColor: accent }, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { position: 'absolute', left: 0, right: 0, height: 2, zIndex: 21, pointerEvents: 'none' },
  fill: { flex: 1, transformOrigin: 'left' },
});
