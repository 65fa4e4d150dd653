import { StyleSheet } from 'react-native';
import { View } from 'react-native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

/** Hears taps beside everything that lies on the canvas, in its own points. */
export function CanvasTapZone({ onTap }: { onTap: (x: number, y: number) => void }) {
  const tap = useTapGesture({
    onActivate: ({ x, y }) => {
      'worklet';
      scheduleOnRN(onTap, x, y);
    },
  });
  return (
    <GestureDetector gesture={tap}>
      <View style={StyleSheet.absoluteFill} />
    </GestureDetector>
  );
}
