import { StyleSheet, View } from 'react-native';
import { STUDIO } from '../chrome/studioColors';

/** Around what the dock changes. */
export const SelectionFrame = ({ inset = -6, radius = 10 }: { inset?: number; radius?: number }) => (
  <View
    style={[styles.frame, { top: inset, left: inset, right: inset, bottom: inset, borderRadius: radius }]}
  />
);

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    borderWidth: 2,
    borderColor: STUDIO.active,
    pointerEvents: 'none',
    // It reads on white pictures, too.
    boxShadow: '0 0 0 1px rgba(0,0,0,0.35)',
  },
});
