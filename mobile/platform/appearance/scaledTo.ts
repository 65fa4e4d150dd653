import type { ViewStyle } from 'react-native';

/** A size that is animated, for `useAnimatedStyle`. */
export function scaledTo(scale: number): ViewStyle {
  'worklet';
  return { transform: [{ scale }] };
}
