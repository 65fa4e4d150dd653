import { API_BASE_URL } from '#/lib/client/apiAddress';
import { isDevelopmentBuild } from '#/platform/app-info/appInfo';
import { deriveDevWebBaseUrl } from './deriveDevWebBaseUrl';

/** Where programs and plans can be edited on the web. Without it the app doesn't offer that. */
export const webEditorOrigin = (apiBaseUrl = API_BASE_URL, isDevelopment = isDevelopmentBuild) =>
  isDevelopment ? deriveDevWebBaseUrl(apiBaseUrl) : process.env.EXPO_PUBLIC_WEB_EDITOR_URL || null;
