import { useEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

export interface SegmentBox {
  x: number;
  width: number;
}

const SPRING = { mass: 1, damping: 26, stiffness: 300 };

/** The style of the mark behind the selected segment. It appears in place and travels from then on. */
export function useSegmentIndicator(box: SegmentBox | undefined) {
  const reducedMotion = useReducedMotion();
  const isShown = useRef(false);
  const opacity = useSharedValue(0);
  const x = useSharedValue(0);
  const width = useSharedValue(0);

  useEffect(() => {
    if (!box) {
      isShown.current = false;
      opacity.set(0);
      return;
    }
    const travels = isShown.current && !reducedMotion;
    x.set(travels ? withSpring(box.x, SPRING) : box.x);
    width.set(travels ? withSpring(box.width, SPRING) : box.width);
    opacity.set(1);
    isShown.current = true;
  }, [box, opacity, reducedMotion, width, x]);

  return useAnimatedStyle(() => ({
    opacity: opacity.value,
    width: width.value,
    transform: [{ translateX: x.value }],
  }));
}
