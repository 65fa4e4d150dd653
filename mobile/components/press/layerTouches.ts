import { StyleSheet } from 'react-native';

/**
 * Whether a layer takes touches. Browsers only apply "box-none" from a style sheet and to a plain view, because
 * animated views write their styles inline.
 */
export const layerTouches = StyleSheet.create({
  none: { pointerEvents: 'none' },
  /** What stands on the layer takes touches; its empty area lets them through. */
  contentOnly: { pointerEvents: 'box-none' },
  /** The layer takes all touches itself, for its content and for what lies below it. */
  swallowed: { pointerEvents: 'box-only' },
});
