import { StyleSheet } from 'react-native';

/**
 * Whether a layer takes touches. Browsers know "box-none" only from a style sheet, and only on a plain view: an animated one
 * writes its styles out.
 */
export const layerTouches = StyleSheet.create({
  none: { pointerEvents: 'none' },
  /** What stands on the layer takes touches; its empty area lets them through. */
  contentOnly: { pointerEvents: 'box-none' },
  /** Nothing that stands on the layer takes touches, and nothing below it either. */
  swallowed: { pointerEvents: 'box-only' },
});
