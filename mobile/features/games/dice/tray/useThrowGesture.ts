import {
  type PanGestureActiveEvent,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

/** Points that a finger moves: more is a throw, and less a tap. */
const PAN_POINTS = 16;
const TAP_POINTS = 12;

/** A flick throws with its speed in points a second, and a tap without one. */
export function useThrowGesture(onThrow: (flingX: number, flingY: number) => void) {
  // The gestures need `touchAction` themselves: their detector loses it with every draw.
  const panSettings = {
    touchAction: 'none',
    minDistance: PAN_POINTS,
    onDeactivate: ({ velocityX, velocityY }: PanGestureActiveEvent) => {
      'worklet';
      scheduleOnRN(onThrow, velocityX, velocityY);
    },
  };
  const tapSettings = {
    touchAction: 'none',
    maxDistance: TAP_POINTS,
    onActivate: () => {
      'worklet';
      scheduleOnRN(onThrow, 0, 0);
    },
  };
  const pan = usePanGesture(panSettings);
  const tap = useTapGesture(tapSettings);
  return useCompetingGestures(pan, tap);
}
