import { useMemo } from 'react';
import { PanResponder, useWindowDimensions } from 'react-native';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { claimsSwipe, followFinger, isDismissal } from './swipeRules';

const SLIDE_AWAY = { duration: 200 };
const SPRING_BACK = { mass: 1, stiffness: 342, damping: 26.8 };

interface SwipeToDismissOptions {
  onDismiss: () => void;
  /** How far down the panel must be let go, in points. */
  threshold?: number;
}

/** A downward drag that closes a sheet's panel. The panel moves down by `swipeTranslateY`. */
export function useSwipeToDismiss({ onDismiss, threshold = 120 }: SwipeToDismissOptions) {
  const swipeTranslateY = useSharedValue(0);
  const { height } = useWindowDimensions();
  const latestDismiss = useLatest(onDismiss);

  const panHandlers = useMemo(() => {
    const springBack = () => {
      swipeTranslateY.set(withSpring(0, SPRING_BACK));
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => false,
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => claimsSwipe(dx, dy),
      onPanResponderGrant: () => {
        swipeTranslateY.set(0);
      },
      onPanResponderMove: (_event, { dy }) => {
        swipeTranslateY.set(followFinger(dy));
      },
      onPanResponderRelease: (_event, { dy, vy }) => {
        if (!isDismissal(dy, vy, threshold)) return springBack();
        slideAway(swipeTranslateY, height, () => {
          latestDismiss.current();
          swipeTranslateY.set(0);
        });
      },
      onPanResponderTerminate: springBack,
    }).panHandlers;
  }, [height, latestDismiss, swipeTranslateY, threshold]);

  return { panHandlers, swipeTranslateY };
}

function slideAway(offset: SharedValue<number>, height: number, onGone: () => void) {
  offset.set(
    withTiming(height, SLIDE_AWAY, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(onGone);
    }),
  );
}
