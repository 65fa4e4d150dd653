import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { useLean } from '#/platform/motion/motion';
import {
  tiltPeekProgress,
  tiltPeekSignedProgress,
  tiltThresholdsFor,
  useTiltPeekSensitivity,
} from './tiltPeek';

interface TiltOutputs {
  /** From 0 to 1. */
  output: SharedValue<number>;
  /** From -1, leaned to the left, to 1. */
  signedOutput?: SharedValue<number>;
}

/** Keeps the values at how far the phone is leaned, as the person has set it. The sensor runs as long as this is used. */
export function useTiltProgress({ output, signedOutput }: TiltOutputs) {
  const lean = useLean();
  const thresholds = tiltThresholdsFor(useTiltPeekSensitivity());
  useAnimatedReaction(
    () => lean.value,
    (angle) => {
      output.set(tiltPeekProgress(angle, thresholds));
      signedOutput?.set(tiltPeekSignedProgress(angle, thresholds));
    },
    [thresholds.deadzoneRad, thresholds.rangeRad],
  );
}
