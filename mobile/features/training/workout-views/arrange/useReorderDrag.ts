import { useEffect, useMemo, useState } from 'react';
import {
  type SharedValue,
  useAnimatedReaction,
  useFrameCallback,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { holdTouches } from '#/platform/touch/TouchHold';
import type { DragPosition } from './dropPlace';

interface ReorderDragOptions {
  keys: readonly string[];
  /** From the start of one cell to that of the next. */
  pitch: number;
  /** How much of the layer's end is covered by what floats there. */
  covered?: number | undefined;
  /** The dragged cell has been picked up, or has come to another place. */
  onMove: (position: DragPosition) => void;
  /** At every move of the finger: its way across the cells' line, and how far it is from where it began. */
  onTravel: (across: number, distance: number) => void;
  /** Null when the drag was broken off, as by a call. */
  onDrop: (position: DragPosition | null) => void;
}

/** Read and written on the UI thread. Lengths run along the cells and begin where their layer does. */
export interface ReorderMotion {
  isDragging: SharedValue<boolean>;
  finger: SharedValue<number>;
  /** Where the first cell lies. It moves while the finger rests near an end of the layer. */
  origin: SharedValue<number>;
  from: SharedValue<number>;
  /** The place that the dragged cell would take. */
  target: SharedValue<number>;
  /** The length of the layer. */
  extent: SharedValue<number>;
}

/** What handles call. The same object for the whole life of the list. */
export interface ReorderControls {
  motion: ReorderMotion;
  pickUp: (key: string, finger: number) => void;
  moveTo: (index: number) => void;
  travel: (across: number, distance: number) => void;
  drop: (index: number | null) => void;
}

export interface ReorderDrag {
  draggedKey: string | null;
  controls: ReorderControls;
}

const EDGE = 72;
const SCROLL_A_SECOND = 520;

/**
 * Puts cells in a row or column into another order. While one is dragged they are drawn on a layer of their own, so
 * what they stand for may have any size and stays as it is.
 */
export function useReorderDrag({ keys, pitch, covered = 0, ...handlers }: ReorderDragOptions): ReorderDrag {
  const [draggedKey, setDraggedKey] = useState<string | null>(null);
  const latest = useLatest({ ...handlers, keys, pitch });
  const motion = useReorderMotion();

  const controls = useMemo<ReorderControls>(() => {
    let dragged: string | null = null;
    const positionAt = (index: number): DragPosition => {
      const key = dragged ?? '';
      const others = latest.current.keys.filter((one) => one !== key);
      return { draggedKey: key, index, order: others.toSpliced(index, 0, key) };
    };
    return {
      motion,
      pickUp: (key, finger) => {
        const index = latest.current.keys.indexOf(key);
        if (index < 0) return;
        dragged = key;
        holdTouches(true);
        haptics.medium();
        motion.finger.set(finger);
        // The cell comes to lie under the finger, wherever the thing that it stands for was touched.
        motion.origin.set(finger - (index + 0.5) * latest.current.pitch);
        motion.from.set(index);
        motion.target.set(index);
        motion.isDragging.set(true);
        setDraggedKey(key);
        latest.current.onMove(positionAt(index));
      },
      moveTo: (index) => {
        if (dragged !== null) latest.current.onMove(positionAt(index));
      },
      travel: (across, distance) => {
        if (dragged !== null) latest.current.onTravel(across, distance);
      },
      drop: (index) => {
        holdTouches(false);
        if (dragged === null) return;
        const position = index === null ? null : positionAt(index);
        dragged = null;
        setDraggedKey(null);
        latest.current.onDrop(position);
      },
    };
  }, [latest, motion]);

  useAnimatedReaction(
    () => motion.target.value,
    (index, previous) => {
      if (motion.isDragging.value && previous !== null && index !== previous) {
        scheduleOnRN(controls.moveTo, index);
      }
    },
  );
  useTargetUnderFinger(motion, { isActive: draggedKey !== null, count: keys.length, pitch, covered });
  return { draggedKey, controls };
}

function useReorderMotion(): ReorderMotion {
  const isDragging = useSharedValue(false);
  const finger = useSharedValue(0);
  const origin = useSharedValue(0);
  const from = useSharedValue(0);
  const target = useSharedValue(0);
  const extent = useSharedValue(0);
  return useMemo(
    () => ({ isDragging, finger, origin, from, target, extent }),
    [extent, finger, from, isDragging, origin, target],
  );
}

/** Moves the cells on while the finger is near an end, and finds the place below it. */
function useTargetUnderFinger(
  motion: ReorderMotion,
  { isActive, count, pitch, covered }: { isActive: boolean; count: number; pitch: number; covered: number },
) {
  const { isDragging, finger, origin, target, extent } = motion;
  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    if (!isDragging.value) return;
    const step = ((timeSincePreviousFrame ?? 0) / 1000) * SCROLL_A_SECOND;
    const end = extent.value - covered;
    const overhang = origin.value + count * pitch - end;
    if (finger.value < EDGE && origin.value < 0) origin.set(Math.min(0, origin.value + step));
    else if (finger.value > end - EDGE && overhang > 0) origin.set(origin.value - Math.min(step, overhang));
    const place = Math.floor((finger.value - origin.value) / pitch);
    target.set(Math.min(count - 1, Math.max(0, place)));
  }, false);
  // Between drags the app draws no frames for nothing.
  useEffect(() => frames.setActive(isActive), [frames, isActive]);
}
