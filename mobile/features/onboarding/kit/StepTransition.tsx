import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOutUp, Keyframe } from 'react-native-reanimated';
import { useOnboardingMotion } from './onboardingMotion';

interface StepTransitionProps {
  /** Names the step: another one takes the place of the last. */
  step: string;
  enabled: boolean;
  /** The steps cover the whole space, and each other while they change. */
  fill?: boolean | undefined;
  children: ReactNode;
}

const RISE = new Keyframe({
  from: { opacity: 0, transform: [{ translateY: 16 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
}).duration(460);
const LEAVE = FadeOutUp.duration(240);

/** Brings the next step from below while the last one leaves. */
export function StepTransition({ step, enabled, fill = false, children }: StepTransitionProps) {
  const { reducedMotion } = useOnboardingMotion();
  if (!enabled || reducedMotion) return fill ? <View style={styles.fill}>{children}</View> : children;
  return (
    <Animated.View key={step} entering={RISE} exiting={LEAVE} style={fill && StyleSheet.absoluteFill}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
