import { StyleSheet } from 'react-native';
import Animated, { Easing, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from '#/hooks/useLoop';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const PULSE = { duration: 2200, easing: Easing.linear };

/** Two rings that go out from a door half a beat apart. */
export function PulseRings({ size, color }: { size: number; color: string }) {
  const progress = useLoop(PULSE);
  const isStill = useReducedMotion();
  return (
    <>
      <Ring {...{ size, color, progress, isStill }} ahead={0} />
      <Ring {...{ size, color, progress, isStill }} ahead={0.5} />
    </>
  );
}

interface RingProps {
  size: number;
  color: string;
  progress: SharedValue<number>;
  ahead: number;
  isStill: boolean;
}

function Ring({ size, color, progress, ahead, isStill }: RingProps) {
  const style = useAnimatedStyle(() => {
    if (isStill) return { opacity: ahead === 0 ? 0.35 : 0, transform: [{ scale: 1 }] };
    const turn = (progress.value + ahead) % 1;
    return { opacity: 0.5 * (1 - turn), transform: [{ scale: 0.7 + 0.5 * turn }] };
  });
  return (
    <Animated.View
      style={[styles.ring, { width: size, height: size, borderRadius: size / 2, borderColor: color }, style]}
    />
  );
}

const styles = StyleSheet.create({ ring: { position: 'absolute', borderWidth: 2, pointerEvents: 'none' } });
