import { useEffect, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

const EMOJIS = ['💪', '🔥', '🎉', '⚡', '🏆'];
const BURSTS = [
  { afterMs: 120, count: 16, intensity: 1 },
  { afterMs: 360, count: 12, intensity: 0.85 },
];
const LIFETIME_MS = 2000;
const WHOLE_MS = LIFETIME_MS + 360;
const GRAVITY = 1000;

interface Particle {
  emoji: string;
  /** In seconds. */
  delay: number;
  sideways: number;
  upward: number;
  spin: number;
  scale: number;
}

/** Throws two handfuls of emojis over the screen. It takes no touches, and stays away where people want no motion. */
export function ProgramStartedCelebration() {
  const isStill = useReducedMotion();
  const elapsed = useSharedValue(0);
  const particles = useMemo(() => BURSTS.flatMap(toParticles), []);
  useEffect(() => {
    elapsed.set(withTiming(WHOLE_MS / 1000, { duration: WHOLE_MS, easing: Easing.linear }));
  }, [elapsed]);
  if (isStill) return null;
  return (
    <View aria-hidden style={styles.layer}>
      {particles.map((particle, index) => (
        <Flying key={index} particle={particle} elapsed={elapsed} />
      ))}
    </View>
  );
}

const between = (from: number, to: number) => from + Math.random() * (to - from);

const toParticles = ({ afterMs, count, intensity }: (typeof BURSTS)[number]): Particle[] =>
  Array.from({ length: count }, (_, index) => ({
    emoji: EMOJIS[index % EMOJIS.length] ?? '',
    delay: afterMs / 1000,
    sideways: between(-320, 320) * intensity,
    upward: between(620, 1000) * intensity,
    spin: between(-2.5, 2.5),
    scale: between(0.5, 1.4),
  }));

function Flying({ particle, elapsed }: { particle: Particle; elapsed: SharedValue<number> }) {
  const { width, height } = useWindowDimensions();
  const { emoji, delay, sideways, upward, spin, scale } = particle;
  const style = useAnimatedStyle(() => {
    const seconds = elapsed.value - delay;
    return {
      opacity: seconds <= 0 ? 0 : seconds < 1.1 ? 1 : Math.max(0, (2 - seconds) / 0.9),
      transform: [
        { translateX: width / 2 + sideways * seconds },
        { translateY: height * 0.62 - upward * seconds + (GRAVITY * seconds * seconds) / 2 },
        { rotate: `${spin * seconds}rad` },
        { scale },
      ],
    };
  });
  return <Animated.Text style={[styles.emoji, style]}>{emoji}</Animated.Text>;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none', overflow: 'hidden' },
  emoji: { position: 'absolute', fontSize: 34 },
});
