import { type ReactNode, useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

interface FloatingCardProps {
  /** Neighbours float differently. */
  index: number;
  reduceMotion: boolean;
  /** Takes all the space around it. */
  fill?: boolean;
  children: ReactNode;
}

/** How long a sweep takes, how far it goes to either side, and how far the card tilts. */
const WAYS = [
  { ms: 3400, dy: 5, deg: 1.1 },
  { ms: 4100, dy: 6, deg: -1.4 },
  { ms: 3700, dy: 4, deg: 0.8 },
] as const;
const STEP_MS = 380;

/** Lets a card float on the lights. */
export function FloatingCard({ index, reduceMotion, fill = false, children }: FloatingCardProps) {
  const { ms, dy, deg } = WAYS[index % WAYS.length] ?? WAYS[0];
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(0);
    if (reduceMotion) return;
    const sweep = withTiming(1, { duration: ms, easing: Easing.inOut(Easing.quad) });
    progress.set(withDelay(index * STEP_MS, withRepeat(sweep, -1, true)));
    return () => cancelAnimation(progress);
  }, [index, ms, progress, reduceMotion]);
  const floating = useAnimatedStyle(() => {
    const side = (progress.value - 0.5) * 2;
    return { transform: [{ translateY: side * dy }, { rotate: `${side * deg}deg` }] };
  }, [deg, dy]);
  return <Animated.View style={[fill && { flex: 1 }, floating]}>{children}</Animated.View>;
}
