import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { GestureDetector, type PanGestureActiveEvent, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { TouchHold } from '#/platform/touch/TouchHold';
import type { ReorderControls } from './useReorderDrag';

interface DragHandleProps {
  entryKey: string;
  axis: 'x' | 'y';
  controls: ReorderControls;
  /** What the cells are drawn over. */
  layer: RefObject<ViewInstance | null>;
  children: ReactNode;
}

const HOLD_MS = 260;

/** Held for a moment, what is inside can be dragged to another place among the others. */
export function DragHandle({ entryKey, axis, controls, layer, children }: DragHandleProps) {
  const { motion } = controls;
  const { isDragging, finger, target } = motion;
  const isHeld = useRef(false);
  const pickUp = (x: number, y: number) => {
    isHeld.current = true;
    layer.current?.measureInWindow((left, top, width, height) => {
      // The finger may have gone before the answer came.
      if (!isHeld.current) return;
      motion.extent.set(axis === 'x' ? width : height);
      controls.pickUp(entryKey, axis === 'x' ? x - left : y - top);
    });
  };
  const letGo = (index: number | null) => {
    isHeld.current = false;
    controls.drop(index);
  };
  // The exercise may be taken out on another device while it is held.
  useEffect(
    () => () => {
      if (isHeld.current) controls.drop(null);
    },
    [controls],
  );
  // Browsers may scroll in both directions until the hold is over. The gesture's types know of this setting only from
  // its detector, which loses it with every draw.
  const settings = {
    touchAction: 'manipulation',
    activateAfterLongPress: HOLD_MS,
    onActivate: ({ absoluteX, absoluteY }: PanGestureActiveEvent) => {
      'worklet';
      scheduleOnRN(pickUp, absoluteX, absoluteY);
    },
    onUpdate: ({ translationX, translationY, changeX, changeY }: PanGestureActiveEvent) => {
      'worklet';
      finger.set(finger.value + (axis === 'x' ? changeX : changeY));
      const across = axis === 'x' ? translationY : translationX;
      scheduleOnRN(controls.travel, across, Math.hypot(translationX, translationY));
    },
    onDeactivate: ({ canceled }: { canceled: boolean }) => {
      'worklet';
      isDragging.set(false);
      scheduleOnRN(letGo, canceled ? null : target.value);
    },
  };
  const gesture = usePanGesture(settings);
  return (
    <GestureDetector gesture={gesture}>
      <TouchHold>{children}</TouchHold>
    </GestureDetector>
  );
}
