import { type ReactNode, useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useOnboardingMotion } from './onboardingMotion';

const POP = { mass: 1, damping: 9, stiffness: 120 };
const BOB = { duration: 1300, easing: Easing.inOut(Easing.quad) };

/** Pops up once and then floats a little. Another key makes it pop again. */
export function PopIn({ children }: { children: ReactNode }) {
  const { reducedMotion } = useOnboardingMotion();
  const shown = useSharedValue(reducedMotion ? 1 : 0);
  const bob = useSharedValue(0);
  useEffect(() => {
    if (reducedMotion) return shown.set(1);
    shown.set(withSpring(1, POP));
    bob.set(withRepeat(withTiming(1, BOB), -1, true));
    return () => {
      cancelAnimation(shown);
      cancelAnimation(bob);
    };
  }, [bob, reducedMotion, shown]);
  const style = useAnimatedStyle(() => ({
    opacity: Math.min(1, shown.value),
    transform: [{ translateY: -5 * bob.value }, { scale: 0.8 + 0.2 * shown.value }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
