import { developmentHost, isDevelopmentBuild, platformName } from '#/platform/app-info/appInfo';
import { resolveApiBaseUrl } from './resolveApiBaseUrl';

/** The address of the server's operations. The browser's build has only a path here, so that it works on any port. */
export const API_BASE_URL = resolveApiBaseUrl({
  isDev: isDevelopmentBuild,
  platform: platformName,
  configuredUrl: process.env.EXPO_PUBLIC_API_URL,
  bundlerHost: developmentHost,
  testingServerUrl: process.env.EXPO_PUBLIC_TESTING_API_URL ?? '/api',
  privateHostSuffix: process.env.EXPO_PUBLIC_PRIVATE_HOST_SUFFIX,
});
