import { API_BASE_URL } from '#/lib/client/apiAddress';

/** Where the catalogue file, pictures and videos come from: a setting of the build, else the server itself. */
export const CONTENT_BASE_URL = process.env.EXPO_PUBLIC_CONTENT_URL || `${API_BASE_URL}/content`;

/** Of the pictures and videos that shipped records name. */
export const MEDIA_BASE_URL = `${CONTENT_BASE_URL}/media`;
