/*
 * Gives a view an animated style that fades it in and slides it sideways into place.
 */
import { useEffect } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const LINE_DELAY = 90;
/**
 * With the delay, the fade ends 330 ms after mount and the slide after 430 ms.
 */
const APPEAR = { duration: 240, easing: Easing.out(Easing.quad) };
const ARRIVE = { duration: 340, easing: Easing.out(Easing.cubic) };

/** Lets a piece of the line appear from a little beside its place. */
export function useSettleFrom(offset: number) {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(0);
  const shift = useSharedValue(offset);
  // `offset` is no dependency: it just sets where the slide begins, so a later change moves
  // nothing.
  useEffect(() => {
    opacity.set(reducedMotion ? 1 : withDelay(LINE_DELAY, withTiming(1, APPEAR)));
    shift.set(reducedMotion ? 0 : withDelay(LINE_DELAY, withTiming(0, ARRIVE)));
  }, [opacity, reducedMotion, shift]);
  return useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ translateX: shift.value }] }));
}
