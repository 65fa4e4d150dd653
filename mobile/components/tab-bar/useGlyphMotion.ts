import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

const PRESS = { duration: 90 };
const RELEASE = { damping: 14, stiffness: 320, mass: 0.6 };
const HALF_PULSE = { duration: 900 };
const PULSES = 3;

/** A tab's glyph shrinks while pressed, and the dot of an active workout pulses a few times. */
export function useGlyphMotion({ live, reducedMotion }: { live: boolean; reducedMotion: boolean }) {
  const press = useSharedValue(0);
  const pulse = useSharedValue(0);

  useEffect(() => {
    if (!live || reducedMotion) return;
    pulse.set(withRepeat(withSequence(withTiming(1, HALF_PULSE), withTiming(0, HALF_PULSE)), PULSES));
    return () => {
      cancelAnimation(pulse);
      pulse.set(0);
    };
  }, [live, pulse, reducedMotion]);

  return {
    pressStyle: useAnimatedStyle(() => ({ transform: [{ scale: 1 - 0.12 * press.value }] })),
    pulseStyle: useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.18 * pulse.value }] })),
    onPressIn: () => {
      if (!reducedMotion) press.set(withTiming(1, PRESS));
    },
    onPressOut: () => {
      if (!reducedMotion) press.set(withSpring(0, RELEASE));
    },
  };
}
