import { type ReactNode, useEffect, useRef } from 'react';
import { GestureDetector, type PanGestureActiveEvent, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { TouchHold } from '#/platform/touch/TouchHold';
import type { ReorderControls } from './useReorderDrag';

interface DragHandleProps {
  entryKey: string;
  controls: ReorderControls;
  children: ReactNode;
}

const HOLD_MS = 260;

/** After being held for a moment, the content can be dragged to another place. */
export function DragHandle({ entryKey, controls, children }: DragHandleProps) {
  const { axis, motion } = controls;
  const { isDragging, finger, target } = motion;
  const isHeld = useRef(false);
  const pickUp = (x: number, y: number) => {
    isHeld.current = true;
    controls.pickUp(entryKey, { x, y });
  };
  const letGo = (index: number | null) => {
    isHeld.current = false;
    controls.drop(index);
  };
  // What is held may be taken out on another device.
  useEffect(
    () => () => {
      if (isHeld.current) controls.drop(null);
    },
    [controls],
  );
  // Browsers may scroll in both directions until the hold is over. The gesture needs this setting itself, because
  // its detector loses it with every draw.
  const settings = {
    touchAction: 'manipulation',
    activateAfterLongPress: HOLD_MS,
    onActivate: ({ absoluteX, absoluteY }: PanGestureActiveEvent) => {
      'worklet';
      scheduleOnRN(pickUp, absoluteX, absoluteY);
    },
    onUpdate: ({
      absoluteX,
      absoluteY,
      translationX,
      translationY,
      changeX,
      changeY,
    }: PanGestureActiveEvent) => {
      'worklet';
      finger.set(finger.value + (axis === 'x' ? changeX : changeY));
      scheduleOnRN(controls.travel, {
        x: absoluteX,
        y: absoluteY,
        across: axis === 'x' ? translationY : translationX,
        distance: Math.hypot(translationX, translationY),
      });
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
