import { phrase } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeInDown,
  FadeOut,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { XP_FOIL } from '#/components/xp/xpColors';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Reading: a photo is being looked at. Reveal: its look is there. */
export type Beat = 'idle' | 'reading' | 'reveal';

const LINES = [
  phrase('Matching your hair'),
  phrase('Finding your eyes and brows'),
  phrase('Looking for glasses and a beard'),
  phrase('Choosing what you’d wear'),
  phrase('Putting you together'),
];
export const READING_LINE_MS = 2200;

/** What is being done with a photo, line after line. */
function ReadingLines() {
  const { t } = useLocalization();
  const [place, setPlace] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPlace((now) => Math.min(now + 1, LINES.length - 1)), READING_LINE_MS);
    return () => clearInterval(timer);
  }, []);
  const line = LINES[place];
  return (
    line && (
      <Animated.View key={place} entering={FadeInDown.duration(320)} exiting={FadeOut.duration(160)}>
        <Text variant="label" color="#ffffff" align="center">
          {t(line)}
        </Text>
      </Animated.View>
    )
  );
}

interface StageProps {
  beat: Beat;
  height: number;
  /** How large a pixel of the pet is, in points. */
  unit: number;
  /** Where the pet's body is. */
  box: { left: number; top: number; w: number; h: number };
  /** What is behind the pet. */
  scene: ReactNode;
  children: ReactNode;
}

/** Where the pet stands, is looked at and revealed. */
export function Stage({ beat, height, unit, box, scene, children }: StageProps) {
  const isStill = useReducedMotion();
  const reading = useSharedValue(0);
  const sweep = useSharedValue(0);
  const glow = useSharedValue(0);
  const pop = useSharedValue(1);
  const confetti = useSharedValue(0);

  useEffect(() => {
    if (beat === 'reading') {
      reading.set(withTiming(1, { duration: 240 }));
      if (isStill) return;
      const there = { duration: 1500, easing: Easing.inOut(Easing.quad) };
      sweep.set(withRepeat(withTiming(1, there), -1, true));
      glow.set(
        withRepeat(withSequence(withTiming(0.5, { duration: 750 }), withTiming(0.08, { duration: 750 })), -1),
      );
      return;
    }
    cancelAnimation(sweep);
    sweep.set(0);
    reading.set(withTiming(0, { duration: 180 }));
    if (beat === 'idle') {
      glow.set(withTiming(0, { duration: 200 }));
      return;
    }
    haptics.success();
    glow.set(
      withSequence(
        ReduceMotion.Never, // a fade, which stays for people who want less motion
        withTiming(1, { duration: 110 }),
        withDelay(120, withTiming(0, { duration: 640 })),
      ),
    );
    if (isStill) return;
    pop.set(
      withSequence(withTiming(0.9, { duration: 90 }), withSpring(1, { mass: 1, damping: 8, stiffness: 190 })),
    );
    confetti.set(0);
    confetti.set(withTiming(1, { duration: 1100, easing: Easing.out(Easing.cubic) }));
  }, [beat, confetti, glow, isStill, pop, reading, sweep]);

  const readingStyle = useAnimatedStyle(() => ({ opacity: reading.value }));
  const sweepStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: box.top + sweep.value * (box.h - 2 * unit) }],
  }));
  const glowStyle = useAnimatedStyle(() => ({ opacity: glow.value }));
  const popStyle = useAnimatedStyle(() => ({ transform: [{ scale: pop.value }] }));
  const middle = { x: box.left + box.w / 2, y: box.top + box.h / 2 };
  return (
    <View style={[styles.stage, { height }]}>
      {scene}
      <Animated.View style={[StyleSheet.absoluteFill, popStyle]}>{children}</Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, styles.reading, readingStyle]}>
        <Animated.View
          style={[styles.sweep, { left: box.left, width: box.w, height: 2 * unit }, sweepStyle]}
        />
        {beat === 'reading' && (
          <View style={styles.line}>
            <ReadingLines />
          </View>
        )}
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, styles.glow, glowStyle]} />
      {beat === 'reveal' && (
        <>
          <Sparkles box={box} unit={unit} still={isStill} />
          {!isStill && <Confetti origin={middle} unit={unit} progress={confetti} />}
        </>
      )}
    </View>
  );
}

const SPARKLE = '#FFD84A';
const SPARKLES = [
  { x: -0.08, y: 0.18, size: 2, color: SPARKLE, delay: 0 },
  { x: 1.06, y: 0.12, size: 3, color: XP_FOIL, delay: 500 },
  { x: 0.02, y: 0.62, size: 1, color: XP_FOIL, delay: 900 },
  { x: 1.1, y: 0.58, size: 2, color: SPARKLE, delay: 300 },
  { x: 0.16, y: -0.02, size: 1, color: '#A78BFA', delay: 1200 },
  { x: 0.9, y: -0.06, size: 2, color: '#38BDF8', delay: 700 },
];

interface SparklesProps {
  box: StageProps['box'];
  unit: number;
  still: boolean;
}

function Sparkles({ box, unit, still }: SparklesProps) {
  return SPARKLES.map(({ x, y, size, color, delay }) => (
    <Sparkle
      key={delay}
      left={box.left + x * box.w}
      top={box.top + y * box.h}
      arm={size * unit}
      unit={unit}
      color={color}
      delay={still ? null : delay}
    />
  ));
}

interface SparkleProps {
  left: number;
  top: number;
  arm: number;
  unit: number;
  color: string;
  /** Null stands still. */
  delay: number | null;
}

/** A cross of the pet's own pixels. */
function Sparkle({ left, top, arm, unit, color, delay }: SparkleProps) {
  const shine = useSharedValue(delay === null ? 1 : 0);
  useEffect(() => {
    if (delay === null) return;
    const twinkle = withSequence(withTiming(1, { duration: 260 }), withTiming(0, { duration: 420 }));
    shine.set(withDelay(delay, withRepeat(twinkle, -1)));
    return () => cancelAnimation(shine);
  }, [delay, shine]);
  const style = useAnimatedStyle(() => ({ opacity: shine.value }));
  const long = 2 * arm + unit;
  return (
    <Animated.View
      style={[styles.bit, { left: left - arm, top: top - arm, width: long, height: long }, style]}
    >
      <View style={[styles.bit, { left: 0, top: arm, width: long, height: unit, backgroundColor: color }]} />
      <View style={[styles.bit, { left: arm, top: 0, width: unit, height: long, backgroundColor: color }]} />
    </Animated.View>
  );
}

const PAPERS = ['#FFCB12', '#E5484D', '#4FB477', '#3C86C8', '#8B5CF6', '#F79AB0'];
const BITS = Array.from({ length: 22 }, (_bit, i) => {
  const angle = (i / 22) * 2 * Math.PI + (i % 3) * 0.21;
  const distance = 70 + ((37 * i) % 60);
  return {
    key: i,
    dx: Math.cos(angle) * distance,
    dy: Math.sin(angle) * distance * 0.8,
    side: i % 3 === 0 ? 2 : 1.5,
    color: PAPERS[i % PAPERS.length] ?? '',
  };
});

interface ConfettiProps {
  origin: { x: number; y: number };
  unit: number;
  progress: SharedValue<number>;
}

const Confetti = ({ unit, ...flight }: ConfettiProps) =>
  BITS.map(({ key, side, ...bit }) => <ConfettiBit key={key} {...bit} {...flight} side={side * unit} />);

interface ConfettiBitProps extends Omit<ConfettiProps, 'unit'> {
  dx: number;
  dy: number;
  side: number;
  color: string;
}

/** A piece of paper, which flies off and falls. */
function ConfettiBit({ origin, progress, dx, dy, side, color }: ConfettiBitProps) {
  const style = useAnimatedStyle(() => {
    const p = progress.value;
    const opacity = p <= 0 || p >= 1 ? 0 : p < 0.15 ? p / 0.15 : 1 - (p - 0.15) / 0.85;
    return {
      opacity,
      transform: [{ translateX: origin.x + dx * p }, { translateY: origin.y + dy * p + 46 * p * p }],
    };
  });
  return (
    <Animated.View
      style={[styles.bit, { left: 0, top: 0, width: side, height: side, backgroundColor: color }, style]}
    />
  );
}

interface TextLinkProps {
  label: string;
  onPress: () => void;
}

/** A quiet way to something else. */
export const TextLink = ({ label, onPress }: TextLinkProps) => (
  <PressableOpacity accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Text variant="label" color="textSecondary" align="center">
      {label}
    </Text>
  </PressableOpacity>
);

const styles = StyleSheet.create({
  stage: { overflow: 'hidden' },
  reading: { backgroundColor: '#17131C99', pointerEvents: 'none' },
  sweep: { position: 'absolute', top: 0, backgroundColor: '#ffffffaa' },
  line: { position: 'absolute', left: 0, right: 0, bottom: spacing.lg, alignItems: 'center' },
  glow: { backgroundColor: '#FFF6D8', pointerEvents: 'none' },
  bit: { position: 'absolute', pointerEvents: 'none' },
});
