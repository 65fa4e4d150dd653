import { StyleSheet } from 'react-native';

/** For layers whose touches change while they are shown: browsers know "box-none" only from a style sheet. */
export const layerTouches = StyleSheet.create({
  none: { pointerEvents: 'none' },
  /** What stands on the layer takes touches; its empty area lets them through. */
  contentOnly: { pointerEvents: 'box-none' },
});
