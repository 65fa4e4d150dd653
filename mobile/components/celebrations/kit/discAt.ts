import type { ViewStyle } from 'react-native';

/** A round particle whose middle is at this point. */
export const discAt = (x: number, y: number, size: number, color: string): ViewStyle => ({
  left: x - size / 2,
  top: y - size / 2,
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor: color,
});
