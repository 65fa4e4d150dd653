import { useEffect, useState } from 'react';
import { usePanGesture, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { haptics } from '#/lib/haptics/haptics';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';
import { WHEEL_ROW_HEIGHT as ROW } from './wheelTypes';

interface WheelMotionOptions {
  count: number;
  selectedIndex: number;
  height: number;
  onSelect: (index: number) => void;
}

/** How far a flick runs on, as seconds of the finger's speed. */
const GLIDE_SECONDS = 0.22;
const RESTED_MS = 80;
/** After this many rows have passed, the rows around the middle are drawn again. */
const REDRAW_ROWS = 3;

/** Turns the wheel on the UI thread. Its row is reported when the finger lifts, not when the wheel has stopped. */
export function useWheelMotion({ count, selectedIndex, height, onSelect }: WheelMotionOptions) {
  const offset = useSharedValue(selectedIndex * ROW);
  const start = useSharedValue(0);
  const target = useSharedValue(selectedIndex);
  /** A finger stopped the turning wheel and has done nothing else yet. */
  const isStopped = useSharedValue(false);
  const movedAt = useSharedValue(0);
  const [middle, setMiddle] = useState(selectedIndex);

  const runTo = (index: number, speed = 0) => {
    'worklet';
    const row = Math.min(count - 1, Math.max(0, index));
    const distance = Math.abs(row * ROW - offset.value);
    const duration = Math.min(900, 180 + distance * (speed > 1500 ? 0.9 : 1.4));
    target.set(row);
    offset.set(withTiming(row * ROW, { duration, easing: Easing.out(Easing.cubic) }));
    return row;
  };

  useEffect(() => {
    if (target.get() === selectedIndex) return;
    target.set(selectedIndex);
    offset.set(withTiming(selectedIndex * ROW, { duration: 220, easing: Easing.out(Easing.cubic) }));
  }, [offset, selectedIndex, target]);

  useAnimatedReaction(
    () => Math.round(offset.value / ROW),
    (row, before) => {
      if (before === null || row === before) return;
      scheduleOnRN(haptics.selection);
      const drawn = Math.round(row / REDRAW_ROWS) * REDRAW_ROWS;
      if (drawn !== Math.round(before / REDRAW_ROWS) * REDRAW_ROWS) scheduleOnRN(setMiddle, drawn);
    },
  );

  const follow = ({ translationY }: { translationY: number }) => {
    'worklet';
    movedAt.set(Date.now());
    const wanted = start.value - translationY;
    const held = Math.min((count - 1) * ROW, Math.max(0, wanted));
    offset.set(held + (wanted - held) * 0.3);
  };
  const pan = usePanGesture({
    activeOffsetY: [-4, 4],
    onBegin: () => {
      'worklet';
      cancelAnimation(offset);
      start.set(offset.value);
      isStopped.set(offset.value % ROW !== 0);
    },
    // On a busy phone the movement that starts the gesture may be the only one that is told.
    onActivate: follow,
    onUpdate: follow,
    onDeactivate: ({ velocityY }) => {
      'worklet';
      isStopped.set(false);
      // Browsers still report the speed of the last movement after the finger has stopped.
      const speed = Date.now() - movedAt.value > RESTED_MS ? 0 : velocityY;
      const landing = offset.value - speed * GLIDE_SECONDS;
      scheduleOnRN(onSelect, runTo(Math.round(landing / ROW), Math.abs(speed)));
    },
    onFinalize: () => {
      'worklet';
      if (isStopped.value) scheduleOnRN(onSelect, runTo(Math.round(offset.value / ROW)));
      isStopped.set(false);
    },
  });
  const tap = useTapGesture({
    maxDistance: TAP_DISTANCE,
    onActivate: ({ y }) => {
      'worklet';
      isStopped.set(false);
      const row = Math.round((offset.value + y - height / 2) / ROW);
      if (row >= 0 && row < count) scheduleOnRN(onSelect, runTo(row));
    },
  });
  return { offset, middle, gesture: useSimultaneousGestures(pan, tap) };
}
