import { useCallback, useRef } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { ENTRANCE_SPRING } from './paneMotion';

const EDGE_STRIP = 32;
const ACTIVATING_TRAVEL = 10;
const VERTICAL_SLACK = 12;
const POP_BELOW = 0.6;
const POP_SPEED = 700; // points a second

interface PaneSwipeOptions {
  pageId: number;
  isEnabled: boolean;
  width: number;
  /** 1 while the page is in place, 0 when it is off to the right. */
  entrance: SharedValue<number>;
  onPopped: (() => void) | undefined;
}

/** The swipe from a page's left edge that takes the page off its stack. */
export function usePaneSwipe({ pageId, isEnabled, width, entrance, onPopped }: PaneSwipeOptions) {
  /** The page follows the finger, no matter how it was opened. */
  const isFollowing = useSharedValue(false);
  const isPopping = useSharedValue(false);
  const poppingId = useRef<number | null>(null);
  const latestPopped = useLatest(onPopped);

  const startPop = (id: number) => {
    poppingId.current = id;
  };
  const finishPop = (id: number) => {
    if (poppingId.current === id) latestPopped.current?.();
  };
  const cancelPop = useCallback(() => {
    poppingId.current = null;
    isPopping.set(false);
  }, [isPopping]);

  const gesture = usePanGesture({
    enabled: isEnabled,
    hitSlop: { left: 0, width: EDGE_STRIP },
    activeOffsetX: ACTIVATING_TRAVEL,
    failOffsetY: [-VERTICAL_SLACK, VERTICAL_SLACK],
    onActivate: () => {
      isFollowing.set(true);
    },
    onUpdate: ({ translationX }) => {
      if (width <= 0 || isPopping.get()) return;
      entrance.set(Math.min(1, Math.max(0, 1 - translationX / width)));
    },
    onDeactivate: ({ velocityX, canceled }) => {
      if (isPopping.get()) return;
      const spring = { ...ENTRANCE_SPRING, velocity: width > 0 ? -velocityX / width : 0 };
      if (canceled || (entrance.get() >= POP_BELOW && velocityX <= POP_SPEED)) {
        entrance.set(withSpring(1, spring));
        return;
      }
      isPopping.set(true);
      scheduleOnRN(startPop, pageId);
      entrance.set(
        withSpring(0, spring, (finished) => {
          if (finished) scheduleOnRN(finishPop, pageId);
        }),
      );
    },
  });
  return { gesture, isFollowing, cancelPop };
}
