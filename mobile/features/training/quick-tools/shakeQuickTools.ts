import { createStoredSwitch } from '#/lib/stores/createStoredSwitch';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Whether a shake of the phone brings up the quick tools. Any other stored text than "true" switches it off. */
const enabled = createStoredSwitch('mobile-shake-quick-tools', true);

export const setShakeQuickToolsEnabled = (isOn: boolean) => void enabled.set(isOn);
export const useShakeQuickToolsEnabled = () =>
  [useExternalStore(enabled), setShakeQuickToolsEnabled] as const;
