import { developmentHost, isDevelopmentBuild, platformName } from '#/platform/app-info/appInfo';
import { resolveApiBaseUrl } from './resolveApiBaseUrl';

/** Where the server's operations are. The browser's build names a path alone, so that it works on any port. */
export const API_BASE_URL = resolveApiBaseUrl({
  isDev: isDevelopmentBuild,
  platform: platformName,
  configuredUrl: process.env.EXPO_PUBLIC_API_URL,
  bundlerHost: developmentHost,
  testingServerUrl: process.env.EXPO_PUBLIC_TESTING_API_URL ?? '/api',
  privateHostSuffix: process.env.EXPO_PUBLIC_PRIVATE_HOST_SUFFIX,
});
