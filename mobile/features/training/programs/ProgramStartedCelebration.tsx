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
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';

const EMOJIS = ['💪', '🔥', '🎉', '⚡', '🏆'];
const LIFETIME_MS = 2000;
const GRAVITY = 1000;

interface Particle {
  emoji: string;
  sideways: number;
  upward: number;
  spin: number;
  scale: number;
}

/** Throws a handful of emojis over the screen. It takes no touches, and stays away where people want no motion. */
export function ProgramStartedCelebration() {
  const isStill = useReducedMotion();
  const elapsed = useSharedValue(0);
  const particles = useMemo(() => Array.from({ length: isLowEndDevice() ? 14 : 28 }, toParticle), []);
  useEffect(() => {
    elapsed.set(withTiming(LIFETIME_MS / 1000, { duration: LIFETIME_MS, easing: Easing.linear }));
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

const toParticle = (_: unknown, index: number): Particle => ({
  emoji: EMOJIS[index % EMOJIS.length] ?? '',
  sideways: between(-320, 320),
  upward: between(620, 1000),
  spin: between(-2.5, 2.5),
  scale: between(0.5, 1.4),
});

function Flying({ particle, elapsed }: { particle: Particle; elapsed: SharedValue<number> }) {
  const { width, height } = useWindowDimensions();
  const { emoji, sideways, upward, spin, scale } = particle;
  const style = useAnimatedStyle(() => {
    const seconds = elapsed.value;
    return {
      opacity: seconds < 1.1 ? 1 : Math.max(0, (2 - seconds) / 0.9),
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
