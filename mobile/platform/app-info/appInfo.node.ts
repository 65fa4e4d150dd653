export const platformName = 'android';

/** The phone whose content this build uses: the browser shows the Android app. */
export const contentPlatform = 'android';
export const appVersion = '1.0.0';
export const appBuild: string | undefined = '1';
export const isDevelopmentBuild = true;
export const developmentHost: string | undefined = undefined;
export const pageOrigin = '';
export const getInstallReferrer = () => Promise.resolve('');
