import { getInstallReferrerAsync, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';

export const platformName = 'android';

/** The phone whose content this build uses: the browser shows the Android app. */
export const contentPlatform = 'android';

/** The version that the store shows, such as "1.4.0". */
export const appVersion = nativeApplicationVersion ?? Constants.expoConfig?.version ?? 'unknown';

/** The number that grows with every build, where one is known. */
export const appBuild = nativeBuildVersion ?? Constants.expoConfig?.android?.versionCode?.toString();

export const isDevelopmentBuild = __DEV__;

/** The machine that serves the script while developing, as "host:port". */
export const developmentHost = Constants.expoConfig?.hostUri;

/** Where the browser's page came from. The phone's app came from nowhere. */
export const pageOrigin = '';

/** What the store's link to the app carried, or an empty text when the person came without a link. */
export const getInstallReferrer = () => getInstallReferrerAsync();
