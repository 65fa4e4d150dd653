import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export type PerfDebugFlag = 'disableGlassBlur' | 'systemTabBar' | 'inkCapsuleTabBar' | 'showFpsOverlay';

/** Switched in the debug menu to compare how fast the app draws. They are off again at the next start. */
const flags = createExternalStore<Partial<Record<PerfDebugFlag, boolean>>>({ initialValue: {} });

export function usePerfDebugFlag(flag: PerfDebugFlag): [boolean, (isOn: boolean) => void] {
  const isOn = useExternalStore(flags)[flag] ?? false;
  return [isOn, (next) => void flags.update((current) => ({ ...current, [flag]: next }))];
}
