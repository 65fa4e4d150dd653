import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const CYCLE_MS = 3600;
/** Where a still picture shows most. */
const STILL = 0.4;

/** Runs from 0 to 1 and begins again. Every part of a demonstration reads a piece of it. */
export function useDemoClock(): SharedValue<number> {
  const reducedMotion = useReducedMotion();
  const clock = useSharedValue(reducedMotion ? STILL : 0);
  useEffect(() => {
    if (reducedMotion) return;
    clock.set(withRepeat(withTiming(1, { duration: CYCLE_MS, easing: Easing.linear }), -1));
    return () => cancelAnimation(clock);
  }, [clock, reducedMotion]);
  return clock;
}

/** How much of the piece from `start` to `end` is over. */
export function within(clock: number, start: number, end: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (clock - start) / (end - start)));
}

/** Slow at both ends. */
export function eased(share: number): number {
  'worklet';
  return share * share * (3 - 2 * share);
}

/** Up to 1 in the middle of a piece, and back. */
export function bump(clock: number, start: number, end: number): number {
  'worklet';
  return 1 - Math.abs(2 * within(clock, start, end) - 1);
}

/** The place on a ring of workspaces while a finger moves from one to the next. */
export function swipedPlace(clock: number, from: number, count: number): number {
  'worklet';
  return (from + eased(within(clock, 0.2, 0.62))) % count;
}

/** How far a workspace lies from a place, the shorter way around the ring. */
export function ringDistance(place: number, index: number, count: number): number {
  'worklet';
  const distance = Math.abs(place - index);
  return Math.min(distance, count - distance);
}
