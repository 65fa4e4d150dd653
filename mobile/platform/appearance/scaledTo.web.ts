import type { ViewStyle } from 'react-native';

/** Browsers keep a layer for what has a transform, and the layer's old picture stays behind it as a square. */
export function scaledTo(scale: number): ViewStyle {
  'worklet';
  return { transform: scale === 1 ? 'none' : [{ scale }] };
}
