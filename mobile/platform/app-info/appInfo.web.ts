import Constants from 'expo-constants';

export const platformName = 'web';

/** The phone whose content this build uses: the browser shows the Android app. */
export const contentPlatform = 'android';

export const appVersion = Constants.expoConfig?.version ?? 'unknown';

export const appBuild: string | undefined = undefined;

export const isDevelopmentBuild = __DEV__;

export const developmentHost = Constants.expoConfig?.hostUri;

/** Where the page came from. The phone's app came from nowhere. */
export const pageOrigin = location.origin;

export const getInstallReferrer = () => Promise.resolve('');
