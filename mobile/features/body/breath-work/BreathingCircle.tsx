import { type BreathingStep, phaseEndScale } from '@corvanta/shared/src/body/breathing';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface BreathingCircleProps {
  step: BreathingStep;
  startedAt: number;
  color: string;
  size: number;
  children: ReactNode;
}

/** The rings around the middle, from the outermost in. */
const RINGS = [
  { reach: 1, opacity: 0.12 },
  { reach: 0.84, opacity: 0.2 },
  { reach: 0.68, opacity: 0.34 },
];
const SLOW = Easing.inOut(Easing.sin);

/** Grows and shrinks with the breath, so that it can be followed without reading. */
export function BreathingCircle({ step, startedAt, color, size, children }: BreathingCircleProps) {
  const isStill = useReducedMotion();
  const scale = useSharedValue(phaseEndScale('exhale'));
  useEffect(() => {
    const end = phaseEndScale(step);
    const left = Math.max(0, startedAt + step.seconds * 1000 - Date.now());
    scale.set(isStill ? end : withTiming(end, { duration: left, easing: SLOW }));
  }, [isStill, scale, startedAt, step]);
  const breathing = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.box, breathing]}>
        {RINGS.map(({ reach, opacity }) => (
          <View
            key={reach}
            style={[
              styles.ring,
              {
                width: size * reach,
                height: size * reach,
                borderRadius: size,
                backgroundColor: colorWithOpacity(color, opacity),
              },
            ]}
          />
        ))}
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute' },
});
