import type { WatchNativeModule } from './createWatchTransport';
import { openSimulatedWatch } from './simulatedWatch';

/** Set to "on" in the browser's local storage, a watch lies beside the app. */
const SETTING = 'corvanta-simulated-watch';

export const resolveWatchNativeModule = (): WatchNativeModule | null =>
  localStorage.getItem(SETTING) === 'on' ? openSimulatedWatch() : null;
