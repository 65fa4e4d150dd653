import type { ReactNode, RefObject } from 'react';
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
  const { isDragging, finger, target, from } = motion;
  const pickUp = (x: number, y: number) =>
    layer.current?.measureInWindow((left, top, width, height) => {
      motion.extent.set(axis === 'x' ? width : height);
      controls.pickUp(entryKey, axis === 'x' ? x - left : y - top);
    });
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
    onFinalize: ({ canceled }: { canceled: boolean }) => {
      'worklet';
      if (!isDragging.value) return;
      isDragging.set(false);
      scheduleOnRN(controls.drop, canceled ? from.value : target.value);
    },
  };
  const gesture = usePanGesture(settings);
  return (
    <GestureDetector gesture={gesture}>
      <TouchHold>{children}</TouchHold>
    </GestureDetector>
  );
}
