import { useRef, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const BEGINS_AT = 20;
const MOST_ACROSS = 30;
const CLOSES_AT = 120;
const FLICK = 900;
const RETURN = { duration: 180 };

/** The story follows a finger downwards, and closes when it is let go far enough or fast enough. */
export function usePullToClose(enabled: boolean, onClose: () => void) {
  const pulled = useSharedValue(0);
  const [isPulled, setPulled] = useState(false);
  const lastPull = useRef(0);
  const begin = () => setPulled(true);
  const end = (closes: boolean) => {
    lastPull.current = Date.now();
    setPulled(false);
    if (closes) onClose();
  };
  const gesture = usePanGesture({
    enabled,
    activeOffsetY: BEGINS_AT,
    failOffsetX: [-MOST_ACROSS, MOST_ACROSS],
    onActivate: () => {
      scheduleOnRN(begin);
    },
    onUpdate: ({ translationY }) => {
      pulled.set(Math.max(0, translationY));
    },
    onDeactivate: ({ translationY, velocityY }) => {
      const closes = translationY > CLOSES_AT || velocityY > FLICK;
      if (!closes) pulled.set(withTiming(0, RETURN));
      scheduleOnRN(end, closes);
    },
  });
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: pulled.get() }, { scale: 1 - Math.min(0.12, pulled.get() / 3000) }],
  }));
  return {
    gesture,
    style,
    isPulled,
    /** A browser takes the end of a pull for a click. */
    wasPulled: () => isPulled || Date.now() - lastPull.current < 100,
  };
}
