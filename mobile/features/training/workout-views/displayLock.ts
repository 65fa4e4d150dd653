import { useEffect } from 'react';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { keepSecureItem } from '#/lib/stores/secureItems';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keepAwake } from '#/platform/keep-awake/keepAwake';
import { secureStore } from '#/platform/storage/secureStore';

const KEY = 'display-lock-enabled';

/** Whether the screen stays on while a timer runs. */
const enabled = createPersistedExternalStore<boolean>({
  initialValue: true,
  read: () => secureStore.getSync(KEY),
  write: (text) => keepSecureItem(KEY, text),
  parse: (text) => text === '1',
  serialize: (isOn) => (isOn ? '1' : '0'),
  sanitize: (value) => value === true,
});

export const isDisplayLockEnabled = enabled.getSnapshot;
export const setDisplayLockEnabled = (isOn: boolean) => void enabled.set(isOn);
export const useDisplayLockEnabled = () => useExternalStore(enabled);

/** Keeps the display awake while the setting is on and this holder needs it. Holders are told apart by their tags. */
export function useDisplayLock(tag: string, isActive: boolean) {
  const isHeld = useDisplayLockEnabled() && isActive;
  useEffect(() => (isHeld ? keepAwake(tag) : undefined), [isHeld, tag]);
}
