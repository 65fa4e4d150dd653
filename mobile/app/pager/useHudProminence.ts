import { ReduceMotion, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import { HUD_FADE_MS, HUD_HOLD_MS, HUD_SHOW_MS } from './pagerMotion';

/** How clearly the capsule with the workspace's name shows, from 0 to 1. */
export function useHudProminence() {
  const prom = useSharedValue(0);
  const showHud = () => {
    'worklet';
    prom.set(withTiming(1, { duration: HUD_SHOW_MS }));
  };
  const fadeHud = () => {
    'worklet';
    prom.set(
      withSequence(
        ReduceMotion.Never, // people who want less motion need the name as well
        withTiming(1, { duration: HUD_SHOW_MS }),
        withDelay(HUD_HOLD_MS, withTiming(0, { duration: HUD_FADE_MS })),
      ),
    );
  };
  return { prom, showHud, fadeHud };
}
