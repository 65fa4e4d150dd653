import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import { useOnboardingMotion } from '../../kit/onboardingMotion';

interface Drift {
  glyph: string;
  size: number;
  left: `${number}%`;
  top: `${number}%`;
  delay: number;
  duration: number;
  /** How far it travels, in points and degrees. */
  dx: number;
  dy: number;
  turn: number;
}

const DRIFTS: readonly Drift[] = [
  { glyph: 'avocado', size: 52, left: '8%', top: '6%', delay: 0, duration: 2600, dx: 24, dy: 30, turn: 16 },
  { glyph: 'fish', size: 44, left: '68%', top: '2%', delay: 200, duration: 3000, dx: -30, dy: 22, turn: -14 },
  { glyph: 'egg', size: 36, left: '40%', top: '16%', delay: 400, duration: 2300, dx: 18, dy: -26, turn: 24 },
  {
    glyph: 'olive',
    size: 40,
    left: '78%',
    top: '34%',
    delay: 100,
    duration: 2800,
    dx: -16,
    dy: 30,
    turn: 20,
  },
  {
    glyph: 'bread',
    size: 48,
    left: '2%',
    top: '48%',
    delay: 300,
    duration: 3200,
    dx: 28,
    dy: -18,
    turn: -18,
  },
  {
    glyph: 'green-salad',
    size: 56,
    left: '64%',
    top: '72%',
    delay: 0,
    duration: 2900,
    dx: -22,
    dy: -28,
    turn: 10,
  },
  {
    glyph: 'poultry-leg',
    size: 46,
    left: '14%',
    top: '78%',
    delay: 250,
    duration: 2500,
    dx: 26,
    dy: -20,
    turn: 22,
  },
  {
    glyph: 'cheese-wedge',
    size: 38,
    left: '44%',
    top: '86%',
    delay: 150,
    duration: 2700,
    dx: -20,
    dy: -24,
    turn: -20,
  },
];

const LENGTH_MS = 3200;
const STILL_MS = 1200;

/** Lets people look forward to their plan for a moment. */
export function PersonalizingPlanLoader({ onDone }: { onDone: () => void }) {
  const { t } = useLocalization();
  const { reducedMotion } = useOnboardingMotion();
  const latestDone = useLatest(onDone);
  useEffect(() => {
    const timer = setTimeout(() => latestDone.current(), reducedMotion ? STILL_MS : LENGTH_MS);
    return () => clearTimeout(timer);
  }, [latestDone, reducedMotion]);
  return (
    <View style={styles.space}>
      {DRIFTS.map((drift) => (
        <DriftingGlyph key={drift.glyph} {...drift} isStill={reducedMotion} />
      ))}
      <LoadingSpinner text={t('Putting your plan together…')} style={styles.wait} />
    </View>
  );
}

function DriftingGlyph({
  glyph,
  size,
  left,
  top,
  delay,
  duration,
  dx,
  dy,
  turn,
  isStill,
}: Drift & { isStill: boolean }) {
  const way = useSharedValue(0);
  useEffect(() => {
    if (isStill) return;
    const there = withTiming(1, { duration, easing: Easing.inOut(Easing.sin) });
    way.set(withDelay(delay, withRepeat(there, -1, true)));
    return () => cancelAnimation(way);
  }, [delay, duration, isStill, way]);
  const style = useAnimatedStyle(() => ({
    opacity: 0.5 + 0.35 * way.value,
    transform: [
      { translateX: dx * (way.value - 0.5) },
      { translateY: dy * (way.value - 0.5) },
      { rotate: `${turn * (way.value - 0.5)}deg` },
      { scale: 0.9 + 0.2 * way.value },
    ],
  }));
  return (
    <Animated.View aria-hidden style={[styles.glyph, { left, top }, style]}>
      <NotoIcon name={glyph} size={size} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  space: { flexGrow: 1, minHeight: 480, justifyContent: 'center' },
  glyph: { position: 'absolute' },
  wait: { backgroundColor: 'transparent' },
});
