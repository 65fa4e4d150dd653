/*
 * Lays the exercise pictures on a strip that follows the finger and settles on one page. The
 * parent owns `index`; the shared value `place` holds the strip's position in pages and may be
 * fractional. A drag moves `place` on the UI thread, and its release springs to a page and reports
 * a changed index to the parent. The new index then comes back as a prop, and an effect brings
 * `place` to it, which also serves changes made elsewhere.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useShownWidth } from '#/hooks/useShownWidth';
import { haptics } from '#/lib/haptics/haptics';
import { letsPageScroll } from '#/platform/touch/letsPageScroll';
import { FocusHeroPage } from './FocusHeroPage';

interface HeroPagerProps {
  entryKeys: readonly string[];
  index: number;
  onIndexChange: (index: number) => void;
  height: number;
}

const SETTLE = { mass: 1, damping: 26, stiffness: 260, overshootClamping: true };
/** A flick turns the page however short it was, and one back keeps it. */
const FLICK = 420;

/** The exercises' pictures side by side; a swipe goes to the next exercise. */
export function HeroPager({ entryKeys, index, onIndexChange, height }: HeroPagerProps) {
  const { colors, themeShape } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const { gesture, place } = usePaging({ index, count: entryKeys.length, width, onIndexChange });
  // Pages count to the right, so the strip moves left: with a width of 300, place 1.5 gives -450,
  // halfway between the second and third page.
  const strip = useAnimatedStyle(() => ({ transform: [{ translateX: -place.value * width }] }));
  return (
    <GestureDetector gesture={gesture}>
      <View
        onLayout={onLayout}
        style={[styles.frame, { height, borderRadius: themeShape.radii.xl, backgroundColor: colors.surface }]}
      >
        <Animated.View style={[StyleSheet.absoluteFill, strip]}>
          {entryKeys.map(
            (entryKey, at) =>
              Math.abs(at - index) <= 1 && (
                <View key={entryKey} style={[styles.page, { left: at * width, width }]}>
                  <DrawnLater isUrgent={at === index}>
                    <FocusHeroPage {...{ entryKey, height }} isActive={at === index} />
                  </DrawnLater>
                </View>
              ),
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

interface Release {
  translationX: number;
  velocityX: number;
  canceled: boolean;
}

interface PagingOptions {
  index: number;
  count: number;
  width: number;
  onIndexChange: (index: number) => void;
}

/** `place` is the page in front, with the way to the next one as its fraction. */
function usePaging({ index, count, width, onIndexChange }: PagingOptions) {
  const reducedMotion = useReducedMotion();
  const place = useSharedValue(index);
  // Remembers the index of the last effect run, to tell a step to a neighbour from a jump.
  const shown = useRef(index);
  useEffect(() => {
    const isNear = Math.abs(index - shown.current) <= 1;
    shown.current = index;
    // Pages further away are not drawn, so there is nothing to slide past.
    place.set(isNear && !reducedMotion ? withSpring(index, SETTLE) : index);
  }, [index, place, reducedMotion]);

  const turnTo = (next: number) => {
    haptics.selection();
    onIndexChange(next);
  };
  // Paging needs a measured width, because `onUpdate` divides by it. A move of 12 points sideways
  // starts the gesture, while 12 points up or down fails it and leaves the touch to vertical
  // scrolling.
  const gesture = usePanGesture(
    letsPageScroll({
      enabled: count > 1 && width > 0,
      activeOffsetX: [-12, 12],
      failOffsetY: [-12, 12],
      onUpdate: ({ translationX }: { translationX: number }) => {
        'worklet';
        // Past either end the strip follows at a quarter of the way. On the last of 3 pages, 150
        // points to the left at width 300 want 2.5; the limit is 2, so the place becomes 2.125.
        const wanted = index - translationX / width;
        const limit = Math.min(count - 1, Math.max(0, wanted));
        place.set(limit + (wanted - limit) / 4);
      },
      onDeactivate: ({ translationX, velocityX, canceled }: Release) => {
        'worklet';
        // `speed` is positive when the finger still moves the way it was dragged. With -40 points
        // at velocity -500 it is 500, and the page turns. With -150 points at velocity 500 it is
        // -500, and the page stays.
        const way = translationX < 0 ? 1 : -1;
        const speed = -velocityX * way;
        const isTurned = speed > FLICK || (Math.abs(translationX) > width / 3 && speed > -FLICK);
        const step = canceled || !isTurned ? 0 : way;
        const next = Math.min(count - 1, Math.max(0, index + step));
        // Springs even when the page stays, since an unchanged index doesn't run the effect that
        // would bring the strip back.
        place.set(withSpring(next, SETTLE));
        // `turnTo` calls plain JavaScript, which a worklet can't do directly, so it is scheduled
        // on the React Native thread. A swipe beyond the first or last page is clamped to `index`
        // and reports nothing.
        if (next !== index) scheduleOnRN(turnTo, next);
      },
    }),
  );
  return { gesture, place };
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  page: { position: 'absolute', top: 0, bottom: 0 },
});
