import Constants from 'expo-constants';

export const platformName = 'web';

export const appVersion = Constants.expoConfig?.version ?? 'unknown';

export const appBuild: string | undefined = undefined;

export const isDevelopmentBuild = __DEV__;

export const developmentHost = Constants.expoConfig?.hostUri;

export const getInstallReferrer = () => Promise.resolve('');
