import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { keepSecureItem } from '#/lib/stores/secureItems';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { secureStore } from '#/platform/storage/secureStore';

const STORAGE_KEY = 'mobile-weight-wheel-keyboard';

const setting = createPersistedExternalStore<boolean>({
  initialValue: true,
  read: () => secureStore.getSync(STORAGE_KEY),
  write: (text) => keepSecureItem(STORAGE_KEY, text),
  parse: (text) => text === 'true',
  serialize: String,
  sanitize: Boolean,
});

/** Whether the keyboard offers the wheel for weights. */
export const getWeightWheelKeyboardEnabled = () => setting.getSnapshot();
export const setWeightWheelKeyboardEnabled = (isEnabled: boolean) => void setting.set(isEnabled);

export const useWeightWheelKeyboardEnabled = () =>
  [useExternalStore(setting), setWeightWheelKeyboardEnabled] as const;
