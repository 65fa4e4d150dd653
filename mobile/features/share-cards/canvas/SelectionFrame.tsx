import { StyleSheet, View } from 'react-native';
import { STUDIO } from '../chrome/studioColors';

interface SelectionFrameProps {
  inset?: number;
  radius?: number;
  /** How far the content reaches beyond its place, above and below. */
  spill?: number;
}

/** Around what the dock changes. */
export function SelectionFrame({ inset = -6, radius = 10, spill = 0 }: SelectionFrameProps) {
  const upright = inset - spill;
  return (
    <View
      style={[
        styles.frame,
        { top: upright, left: inset, right: inset, bottom: upright, borderRadius: radius },
      ]}
    />
  );
}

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
