import type { LiveActivityModule } from './LiveActivityModule';
import { openSimulatedLockScreen } from './simulatedLockScreen';

/** Set to "on" in the browser's local storage, the app can be locked, and its cards are seen. */
const SETTING = 'corvanta-simulated-lock-screen';

export const findLiveActivityModule = (): LiveActivityModule | null =>
  localStorage.getItem(SETTING) === 'on' ? openSimulatedLockScreen() : null;
