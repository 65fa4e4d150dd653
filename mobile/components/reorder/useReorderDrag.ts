import { type RefObject, useEffect, useMemo, useState } from 'react';
import type { ViewInstance } from 'react-native';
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
import { nearestPlace, startsOf } from './cellPlaces';

export interface DragPosition {
  draggedKey: string;
  /** In `order`. */
  index: number;
  /** All keys as they would lie after a drop. */
  order: readonly string[];
}

/** One move of the finger. */
export interface DragTravel {
  /** In the window. */
  x: number;
  y: number;
  /** The way across the cells' line since the drag began. */
  across: number;
  /** How far the finger is from where it began. */
  distance: number;
}

interface ReorderDragOptions {
  axis: 'x' | 'y';
  keys: readonly string[];
  /** From the start of a cell to that of the next. */
  sizeOf: (key: string) => number;
  /** The part of the screen in which the cells are dragged. They move on while the finger rests near one of its ends. */
  view: RefObject<ViewInstance | null>;
  /** What holds the cells already. Without it they are drawn for the drag only, and the held one comes to lie under the finger. */
  cells?: RefObject<ViewInstance | null> | undefined;
  /** How much of the view's ends is covered by what floats there. The last cells are scrolled clear of the bin, too. */
  covered?: { start?: number; end?: number; bin?: number } | null | undefined;
  /** Holds the cells still while it is true, however near to an end the finger is. */
  isStill?: SharedValue<boolean> | undefined;
  /** The dragged cell has been picked up, or has come to another place. */
  onMove?: ((position: DragPosition) => void) | undefined;
  onTravel?: ((travel: DragTravel) => void) | undefined;
  /** Null when the drag was broken off, as by a call. */
  onDrop: (position: DragPosition | null) => void;
}

/** Read and written on the UI thread. Lengths run along the cells. */
export interface ReorderMotion {
  isDragging: SharedValue<boolean>;
  /** From the start of the view, as is `origin`. */
  finger: SharedValue<number>;
  /** Where the first cell lies. It moves while the finger rests near an end of the view. */
  origin: SharedValue<number>;
  /** From the start of the dragged cell to the finger. */
  grip: SharedValue<number>;
  /** From the first cell's start to that of each. */
  starts: SharedValue<readonly number[]>;
  from: SharedValue<number>;
  /** The place that the dragged cell would take. */
  target: SharedValue<number>;
  /** The length of the view. */
  extent: SharedValue<number>;
}

/** What handles call. The same object for the whole life of the list. */
export interface ReorderControls {
  axis: 'x' | 'y';
  motion: ReorderMotion;
  /** The finger's place is that in the window. */
  pickUp: (key: string, finger: { x: number; y: number }) => void;
  travel: (travel: DragTravel) => void;
  drop: (index: number | null) => void;
}

export interface ReorderDrag {
  draggedKey: string | null;
  controls: ReorderControls;
}

const EDGE = 72;
const SCROLL_A_SECOND = 520;

/** Puts cells in a row or column into another order. While one is dragged, a `ReorderLayer` stands in for all. */
export function useReorderDrag({
  axis,
  keys,
  covered,
  isStill,
  ...options
}: ReorderDragOptions): ReorderDrag {
  const [draggedKey, setDraggedKey] = useState<string | null>(null);
  const latest = useLatest({ ...options, keys });
  const motion = useReorderMotion();

  const { controls, moveTo } = useMemo(() => {
    let held: string | null = null;
    let dragged: string | null = null;
    const positionAt = (index: number): DragPosition => {
      const key = dragged ?? '';
      const others = latest.current.keys.filter((one) => one !== key);
      return { draggedKey: key, index, order: others.toSpliced(index, 0, key) };
    };
    const begin = (key: string, finger: number, view: Stretch, cells: Stretch | undefined) => {
      const index = latest.current.keys.indexOf(key);
      // The finger or the cell may have gone before the answer came.
      if (held !== key || index < 0) return;
      dragged = key;
      holdTouches(true);
      haptics.medium();
      const { sizeOf } = latest.current;
      const starts = startsOf(latest.current.keys.map(sizeOf));
      const grip = cells ? finger - cells.start - (starts[index] ?? 0) : sizeOf(key) / 2;
      motion.starts.set(starts);
      motion.extent.set(view.length);
      motion.finger.set(finger - view.start);
      motion.grip.set(grip);
      motion.origin.set(finger - view.start - grip - (starts[index] ?? 0));
      motion.from.set(index);
      motion.target.set(index);
      motion.isDragging.set(true);
      setDraggedKey(key);
      latest.current.onMove?.(positionAt(index));
    };
    const pickUp = async (key: string, finger: { x: number; y: number }) => {
      held = key;
      const { view, cells } = latest.current;
      const [shown, own] = await Promise.all([measure(view, axis), cells && measure(cells, axis)]);
      begin(key, finger[axis], shown, own);
    };
    return {
      moveTo: (index: number) => {
        if (dragged !== null) latest.current.onMove?.(positionAt(index));
      },
      controls: {
        axis,
        motion,
        pickUp: (key, finger) => void pickUp(key, finger),
        travel: (travel) => {
          if (dragged !== null) latest.current.onTravel?.(travel);
        },
        drop: (index) => {
          held = null;
          holdTouches(false);
          if (dragged === null) return;
          const position = index === null ? null : positionAt(index);
          // What was broken off goes back.
          if (!position) motion.target.set(latest.current.keys.indexOf(dragged));
          dragged = null;
          setDraggedKey(null);
          latest.current.onDrop(position);
        },
      } satisfies ReorderControls,
    };
  }, [axis, latest, motion]);

  useAnimatedReaction(
    () => motion.target.value,
    (index, previous) => {
      if (motion.isDragging.value && previous !== null && index !== previous) scheduleOnRN(moveTo, index);
    },
  );
  useTargetUnderFinger(motion, { ...covered, isActive: draggedKey !== null, isStill });
  return { draggedKey, controls };
}

/** Where a view lies along the axis, in the window. */
interface Stretch {
  start: number;
  length: number;
}

const measure = (view: RefObject<ViewInstance | null>, axis: 'x' | 'y') =>
  new Promise<Stretch>((resolve) => {
    view.current?.measureInWindow((x, y, width, height) =>
      resolve(axis === 'x' ? { start: x, length: width } : { start: y, length: height }),
    );
  });

function useReorderMotion(): ReorderMotion {
  const isDragging = useSharedValue(false);
  const finger = useSharedValue(0);
  const origin = useSharedValue(0);
  const grip = useSharedValue(0);
  const starts = useSharedValue<readonly number[]>([0]);
  const from = useSharedValue(0);
  const target = useSharedValue(0);
  const extent = useSharedValue(0);
  return useMemo(
    () => ({ isDragging, finger, origin, grip, starts, from, target, extent }),
    [extent, finger, from, grip, isDragging, origin, starts, target],
  );
}

/** Moves the cells on while the finger is near an end, and finds the place where the dragged one would lie. */
function useTargetUnderFinger(
  motion: ReorderMotion,
  {
    isActive,
    start = 0,
    end = 0,
    bin = 0,
    isStill,
  }: {
    isActive: boolean;
    start?: number;
    end?: number;
    bin?: number;
    isStill: SharedValue<boolean> | undefined;
  },
) {
  const { isDragging, finger, origin, grip, starts, from, target, extent } = motion;
  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    if (!isDragging.value || isStill?.value) return;
    const step = ((timeSincePreviousFrame ?? 0) / 1000) * SCROLL_A_SECOND;
    const last = extent.value - end;
    const overhang = origin.value + (starts.value.at(-1) ?? 0) - (last - bin);
    if (finger.value < start + EDGE && origin.value < start) origin.set(Math.min(start, origin.value + step));
    else if (finger.value > last - EDGE && overhang > 0) origin.set(origin.value - Math.min(step, overhang));
    target.set(nearestPlace(finger.value - grip.value - origin.value, from.value, starts.value));
  }, false);
  // Between drags the app draws no frames for nothing.
  useEffect(() => frames.setActive(isActive), [frames, isActive]);
}
