import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

interface TodayPulseProps {
  cell: number;
  accent: string;
  reduceMotion: boolean;
}

const STARTS_AFTER_MS = 1100;
const BEAT = { duration: 1800, easing: Easing.out(Easing.cubic) };

/** Rings that leave today's square. */
export function TodayPulse({ cell, accent, reduceMotion }: TodayPulseProps) {
  const beat = useSharedValue(0);
  useEffect(() => {
    if (reduceMotion) return;
    beat.set(withDelay(STARTS_AFTER_MS, withRepeat(withTiming(1, BEAT), -1)));
    return () => cancelAnimation(beat);
  }, [beat, reduceMotion]);
  const swelling = useAnimatedStyle(() => ({
    opacity: 0.7 * (1 - beat.value),
    transform: [{ scale: 1 + 0.9 * beat.value }],
  }));
  if (reduceMotion) return null;
  const size = { width: cell, height: cell, borderRadius: 0.28 * cell };
  return <Animated.View style={[styles.ring, size, { borderColor: accent }, swelling]} />;
}

const styles = StyleSheet.create({ ring: { borderWidth: 1.5, pointerEvents: 'none' } });
