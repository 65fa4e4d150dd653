/*
 * Plays one celebration on mount: a label springs up, rises and fades, with rings around it and,
 * at tier 3, a glow. The milestone gives the tier, and the tier picks colour, number of rings and
 * font size. Effects start the shared values and animated styles read them, so the motion needs no
 * re-render. Nothing here takes the burst away: it ends at opacity 0 and stays mounted until its
 * parent drops it. Under reduced motion just the label is left, fading in and out in place.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { getClapMilestoneTier } from './clapMilestones';
import { MILESTONE_TIER_COLORS } from './milestoneBursts.table';

const out = Easing.out(Easing.cubic);
const fade = Easing.out(Easing.quad);
/**
 * Diameter before scaling. The third ring grows to 3.4 times this, about 299, which still fits the
 * 320 box that the layer puts around a burst.
 */
const DISC = 88;

/** A number that pops and rises inside rings. */
export function CelebrationBurst({ milestone, label }: { milestone: number; label: string }) {
  const tier = getClapMilestoneTier(milestone);
  const color = MILESTONE_TIER_COLORS[tier];
  const isStill = useReducedMotion();
  // Without motion the effect skips the spring, so the label has to start at full size or it would
  // stay at 0.3.
  const scale = useSharedValue(isStill ? 1 : 0.3);
  const rise = useSharedValue(0);
  const opacity = useSharedValue(0);
  useEffect(() => {
    if (!isStill) {
      scale.value = withSpring(1, { mass: 1, damping: 9, stiffness: 220 });
      rise.value = withTiming(-46, { duration: 950, easing: out });
    }
    // Shows the label for 100 + 550 + 320 = 970 ms, so it fades out about when the 950 ms rise
    // ends.
    opacity.value = withSequence(
      ReduceMotion.Never, // the number itself is for everybody
      withTiming(1, { duration: 100 }),
      withDelay(550, withTiming(0, { duration: 320, easing: Easing.in(Easing.quad) })),
    );
  }, [isStill, opacity, rise, scale]);
  const motion = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateY: rise.value }, { scale: scale.value }],
  }));
  // Tier 3 gives rings that start at 0, 110 and 220 ms and grow to 2.4, 2.9 and 3.4. The label
  // comes last so that it is painted above them.
  return (
    <>
      {!isStill && tier === 3 && <Glow color={color} />}
      {!isStill &&
        Array.from({ length: tier }, (_none, index) => (
          <ShockwaveRing
            key={index}
            delay={index * 110}
            color={color}
            maxScale={2.4 + 0.5 * index}
            duration={620}
          />
        ))}
      <Animated.Text
        allowFontScaling={false}
        style={[styles.label, { color, fontSize: tier === 3 ? 32 : 27 }, motion]}
      >
        {label}
      </Animated.Text>
    </>
  );
}

interface ShockwaveRingProps {
  delay: number;
  color: string;
  maxScale: number;
  duration: number;
}

function ShockwaveRing({ delay, color, maxScale, duration }: ShockwaveRingProps) {
  const scale = useSharedValue(0.25);
  const opacity = useSharedValue(0);
  useEffect(() => {
    scale.value = withDelay(delay, withTiming(maxScale, { duration, easing: out }));
    // The two fades add up to `duration` (90 + 530 for 620), so a ring vanishes just as it stops
    // growing. A duration below 90 would make the second one negative.
    opacity.value = withDelay(
      delay,
      withSequence(
        withTiming(0.85, { duration: 90 }),
        withTiming(0, { duration: duration - 90, easing: fade }),
      ),
    );
  }, [delay, duration, maxScale, opacity, scale]);
  return (
    <Animated.View style={[styles.disc, styles.ring, { borderColor: color }, useSwell(scale, opacity)]} />
  );
}

function Glow({ color }: { color: string }) {
  const scale = useSharedValue(0.3);
  const opacity = useSharedValue(0);
  useEffect(() => {
    scale.value = withTiming(2.6, { duration: 620, easing: out });
    opacity.value = withSequence(
      withTiming(0.16, { duration: 90 }),
      withTiming(0, { duration: 520, easing: fade }),
    );
  }, [opacity, scale]);
  return <Animated.View style={[styles.disc, { backgroundColor: color }, useSwell(scale, opacity)]} />;
}

/**
 * Shared by rings and glow. It is a hook, so it has to be called on each render, as both do inside
 * their style arrays.
 */
const useSwell = (scale: SharedValue<number>, opacity: SharedValue<number>) =>
  useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ scale: scale.value }] }));

const styles = StyleSheet.create({
  disc: { position: 'absolute', width: DISC, height: DISC, borderRadius: DISC / 2 },
  ring: { borderWidth: 3 },
  label: {
    fontFamily: 'Inter-ExtraBold',
    letterSpacing: 0.5,
    textShadowColor: 'rgba(0, 0, 0, 0.35)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 6,
  },
});
