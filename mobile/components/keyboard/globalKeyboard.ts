import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Told when the person goes to another workspace, whose screens cover the one with the keyboard. */
export const onWorkspaceLeft = createListeners();

/** Whether the app's own input keyboard is open anywhere. The keyboard itself says so. */
const isKeyboardOpen = createExternalStore({ initialValue: false });

export const setGlobalCorvantaKeyboardVisible = (isVisible: boolean) => void isKeyboardOpen.set(isVisible);
export const isGlobalCorvantaKeyboardVisible = () => isKeyboardOpen.getSnapshot();
export const useGlobalCorvantaKeyboardVisible = () => useExternalStore(isKeyboardOpen);
