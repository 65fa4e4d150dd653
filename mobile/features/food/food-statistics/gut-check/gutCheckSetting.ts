import { createStoredSwitch } from '#/lib/stores/createStoredSwitch';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const isShown = createStoredSwitch('nutrition-gut-check-card', true, ['1', '0']);

export const useGutCheckCardEnabled = () => useExternalStore(isShown);
export const setGutCheckCardEnabled = (isOn: boolean) => void isShown.set(isOn);
