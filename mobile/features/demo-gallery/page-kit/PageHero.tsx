/*
 * Draws a page's hero in a box of fixed height and moves it with the scroll offset. The offset is
 * a shared value read inside an animated style, so scrolling does not render the drawing again.
 * The drawing learns its room from `HeroSizeContext`. Without a page's scroll context above it,
 * the hero throws.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type ComponentType, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { heroMotion } from './heroMotion';
import { HeroSizeContext } from './heroSize';
import { usePageAccent } from './pageAccent';
import { usePageOfSection } from './usePageScroll';

interface PageHeroProps {
  Drawing: ComponentType;
  height: number;
  ground?: string | undefined;
}

/** A page's large drawing, which falls behind as the page is scrolled. */
export function PageHero({ Drawing, height, ground }: PageHeroProps) {
  const { accent } = usePageAccent();
  const { scrollY } = usePageOfSection();
  const reducedMotion = useReducedMotion();
  const window = useWindowDimensions();
  const [ownWidth, setOwnWidth] = useState<number | null>(null);
  // Until the first layout the window's width stands in, so the drawing never starts with a width
  // of 0 from a missing measurement.
  const width = ownWidth ?? window.width;
  // Stays the same object while both numbers do, since a new context value would render its
  // readers again.
  const size = useMemo(() => ({ width, height }), [height, width]);
  const moved = useAnimatedStyle(() => {
    // At a height of 300, an offset of 100 gives a shift of 40 and an opacity of 1 − 100 / 210,
    // about 0.52. Pulled down by 60, the shift is −30 and the scale 1.2. Reduced motion holds the
    // offset at 0, so the drawing stays still and opaque.
    const { shift, scale, opacity } = heroMotion(reducedMotion ? 0 : scrollY.value, height);
    return { opacity, transform: [{ translateY: shift }, { scale }] };
  });
  return (
    <View
      onLayout={({ nativeEvent }) => setOwnWidth(nativeEvent.layout.width)}
      style={[styles.hero, { height, backgroundColor: ground ?? colorWithOpacity(accent, 0.1) }]}
    >
      <Animated.View style={[styles.drawing, moved]}>
        <HeroSizeContext value={size}>
          <Drawing />
        </HeroSizeContext>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { overflow: 'hidden' },
  drawing: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
