import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export type PerfDebugFlag = 'disableGlassBlur' | 'systemTabBar' | 'inkCapsuleTabBar' | 'showFpsOverlay';

/** Switches in the debug menu that show what slows drawing down. Each start resets them. */
const flags = createExternalStore<Partial<Record<PerfDebugFlag, boolean>>>({ initialValue: {} });

export function usePerfDebugFlag(flag: PerfDebugFlag): [boolean, (isOn: boolean) => void] {
  const isOn = useExternalStore(flags)[flag] ?? false;
  return [isOn, (next) => void flags.update((current) => ({ ...current, [flag]: next }))];
}
