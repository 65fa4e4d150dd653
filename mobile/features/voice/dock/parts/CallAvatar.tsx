import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { ZivFace } from '#/components/ziv/ZivFace';
import { useLoop } from '#/hooks/useLoop';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { faceOf } from '../call/faceOf';
import type { useCall } from '../call/useCall';

export const AVATAR_SIZE = 148;

const PULSE = { duration: 1200, easing: Easing.out(Easing.quad) };

/** The assistant's face: it rings while the call connects, and answers what is done. */
export function CallAvatar({ call, size }: { call: ReturnType<typeof useCall>; size: number }) {
  const { surface, primaryButton } = useThemeColors();
  const isRinging = call.status === 'connecting';
  const { face, isLively } = faceOf(call);
  const pulse = useLoop(PULSE, isRinging);
  const wiggle = useWiggle(isRinging);
  const pop = usePop(face, isLively, size);
  const ring = useAnimatedStyle(() => ({
    opacity: isRinging ? 0.7 * (1 - pulse.value) : 0,
    transform: [{ scale: 1 + 0.35 * pulse.value }],
  }));
  const motion = useAnimatedStyle(() => ({
    transform: [{ rotate: `${wiggle.value * 6}deg` }, { scale: pop.value }],
  }));
  const disc = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={disc}>
      <Animated.View style={[StyleSheet.absoluteFill, disc, { backgroundColor: primaryButton }, ring]} />
      <Animated.View style={[styles.face, disc, { backgroundColor: surface }, motion]}>
        <ZivFace face={face} size={size * 0.82} />
      </Animated.View>
    </View>
  );
}

/** Rings like an old telephone. */
function useWiggle(isRinging: boolean) {
  const isStill = useReducedMotion() || !isRinging;
  const wiggle = useSharedValue(0);
  useEffect(() => {
    if (isStill) {
      wiggle.set(withTiming(0, { duration: 120 }));
      return;
    }
    const step = (to: number) => withTiming(to, { duration: 70 });
    const ringing = withSequence(step(-1), step(1), step(-1), step(1), step(0), withDelay(520, step(0)));
    wiggle.set(withRepeat(ringing, -1));
  }, [isStill, wiggle]);
  return wiggle;
}

/** A new face pops up. */
function usePop(face: string, isLively: boolean, size: number) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return;
    const peak = !isLively ? 1.07 : size < AVATAR_SIZE ? 1.12 : 1.2;
    const spring = isLively
      ? { mass: 1, damping: 8, stiffness: 230 }
      : { mass: 1, damping: 12, stiffness: 260 };
    scale.set(withSequence(withTiming(peak, { duration: isLively ? 110 : 90 }), withSpring(1, spring)));
  }, [face, isLively, reducedMotion, scale, size]);
  return scale;
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
