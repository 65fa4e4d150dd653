import type { ReactNode } from 'react';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface StaggeredFadeInProps {
  /** The position in the list. */
  index: number;
  perItemDelay?: number | undefined;
  /** Later items enter together with this one. */
  maxStaggered?: number | undefined;
  duration?: number | undefined;
  children: ReactNode;
}

/** Lets the items of a list enter one after another. */
export function StaggeredFadeIn({
  index,
  perItemDelay = 30,
  maxStaggered = 8,
  duration = 280,
  children,
}: StaggeredFadeInProps) {
  const reducedMotion = useReducedMotion();
  const entering = FadeInDown.delay(Math.min(index, maxStaggered) * perItemDelay).duration(duration);
  // The setting is known only after the first frame: without the same wrapper the children would lose their state then.
  return <Animated.View {...(!reducedMotion && { entering })}>{children}</Animated.View>;
}
