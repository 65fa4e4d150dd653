import { API_BASE_URL } from '#/lib/client/apiAddress';

/** The address of the catalogue, pictures and videos: from the build's settings, or the server itself. */
export const CONTENT_BASE_URL = process.env.EXPO_PUBLIC_CONTENT_URL || `${API_BASE_URL}/content`;

/** The folder of the pictures and videos that shipped records name. */
export const MEDIA_BASE_URL = `${CONTENT_BASE_URL}/media`;
