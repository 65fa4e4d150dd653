import { createExternalStore } from '#/lib/stores/createExternalStore';
import { DEBUG_MENU_CODE } from '#/lib/flags/debugMenuCode';

/** Whether somebody wants to enter the code without real keys. */
export const isKeypadWanted = createExternalStore({ initialValue: false });

/** Shows the keypad, in builds that have a code. */
export const askForDebugCode = () => void isKeypadWanted.set(DEBUG_MENU_CODE !== '');
