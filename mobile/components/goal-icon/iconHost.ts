import { CONTENT_BASE_URL } from '#/lib/content/contentHost';

/** The service that finds icons in public sets, and has their pictures. */
export const ICON_HOST = process.env.EXPO_PUBLIC_ICON_SEARCH_URL || `${CONTENT_BASE_URL}/icons`;
