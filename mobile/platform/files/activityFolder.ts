import type { DeviceFolder } from './folder';

/**
 * A folder that the app shares with what it shows on the lock screen. Only phones with live activities have one, which
 * the app isn't built for yet.
 */
export const openActivityFolder = (_name: string): Promise<DeviceFolder | null> => Promise.resolve(null);
