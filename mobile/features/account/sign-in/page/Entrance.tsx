import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';

interface EntranceProps {
  isStill: boolean;
  delay: number;
  duration: number;
  /** Comes down into its place. */
  slides?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Lets the page's parts come one after another. */
export function Entrance({ isStill, delay, duration, slides = false, style, children }: EntranceProps) {
  const entering = (slides ? FadeInUp : FadeIn).duration(duration).delay(delay);
  // Whether to stand still is known only after the first frame, when the children must not lose their state.
  return (
    <Animated.View {...(!isStill && { entering })} style={style}>
      {children}
    </Animated.View>
  );
}
