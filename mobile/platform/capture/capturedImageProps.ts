import type { StyleProp, ImageStyle } from 'react-native';

export interface CapturedImageProps {
  source: number | { uri: string };
  contentFit: 'cover' | 'contain';
  /** Stands there until the picture comes, where the device can draw it. */
  placeholder?: { thumbhash: string } | null | undefined;
  tintColor?: string | undefined;
  /** Without one it only decorates. */
  accessibilityLabel?: string | undefined;
  onLoad?: ((size: { width: number; height: number }) => void) | undefined;
  onError?: ((error: string) => void) | undefined;
  /** Its place, with a width and a height, or with all four edges. */
  style: StyleProp<ImageStyle>;
}
