import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useReveal } from './useSectionProgress';

interface RevealProps {
  /** How far it rises. */
  distance?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades in and rises into place as its section comes into view. */
export function Reveal({ distance = 26, style, children }: RevealProps) {
  const progress = useReveal();
  const shown = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: (1 - progress.value) * distance }],
  }));
  return <Animated.View style={[style, shown]}>{children}</Animated.View>;
}
