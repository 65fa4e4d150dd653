import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { keepSecureItem } from '#/lib/stores/secureItems';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { secureStore } from '#/platform/storage/secureStore';

const KEY = 'mobile-shake-quick-tools';

/** Whether a shake of the phone brings up the quick tools. Any other stored text than "true" switches it off. */
const enabled = createPersistedExternalStore<boolean>({
  initialValue: true,
  read: () => secureStore.getSync(KEY),
  write: (text) => keepSecureItem(KEY, text),
  parse: (text) => text === 'true',
  serialize: String,
  sanitize: (value) => value === true,
});

export const setShakeQuickToolsEnabled = (isOn: boolean) => void enabled.set(isOn);
export const useShakeQuickToolsEnabled = () =>
  [useExternalStore(enabled), setShakeQuickToolsEnabled] as const;
