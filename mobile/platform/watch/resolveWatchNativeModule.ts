import type { WatchNativeModule } from './createWatchTransport';

/** The watch app is one for iPhones. Android phones have no connection to it. */
export const resolveWatchNativeModule = (): WatchNativeModule | null => null;
