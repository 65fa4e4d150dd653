import type { SharedValue } from 'react-native-reanimated';
import { useTiltProgress } from '#/hooks/tilt/useTiltProgress';

interface TiltRevealDriverProps {
  tiltProgress: SharedValue<number>;
  tiltLean: SharedValue<number>;
}

/** Feeds the phone's lean into the values as long as it is there. */
export function TiltRevealDriver({ tiltProgress, tiltLean }: TiltRevealDriverProps) {
  useTiltProgress({ output: tiltProgress, signedOutput: tiltLean });
  return null;
}
