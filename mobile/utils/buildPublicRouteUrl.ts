import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** The route's page on the public site. A private one has none. */
export const buildPublicRouteUrl = (
  { routeId, isPublic }: Pick<SavedRoute, 'routeId' | 'isPublic'>,
  origin = SITE_ORIGIN,
): string | null => (isPublic ? `${origin}/r/${encodeURIComponent(routeId)}` : null);
