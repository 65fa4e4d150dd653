import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { SWAP_TIMING } from './paneMotion';

interface SwapLayerProps {
  isSwap: boolean;
  background: string;
  onArrived: () => void;
  children: ReactNode;
}

/** One page of the stack. It fades in over the page that it takes the place of. */
export function SwapLayer({ isSwap, background, onArrived, children }: SwapLayerProps) {
  const swap = useSharedValue(isSwap ? 0 : 1);
  const latest = useLatest(onArrived);
  useEffect(() => {
    if (!isSwap) return;
    const arrive = () => latest.current();
    swap.set(
      withTiming(1, SWAP_TIMING, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(arrive);
      }),
    );
  }, [isSwap, latest, swap]);
  const style = useAnimatedStyle(() => ({ opacity: swap.value }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: background }, style]}>
      {children}
    </Animated.View>
  );
}
