import { reloadAppAsync } from 'expo';

/** Begins the app anew, as if it had just been opened. */
export const restartApp = () => reloadAppAsync();
