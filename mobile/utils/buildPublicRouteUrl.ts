import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { withReferrer } from './withReferrer';

/** The route's page on the public site. A private one has none. */
export const buildPublicRouteUrl = (
  { routeId, isPublic }: Pick<SavedRoute, 'routeId' | 'isPublic'>,
  refUsername?: string | null,
): string | null =>
  isPublic ? withReferrer(`${SITE_ORIGIN}/r/${encodeURIComponent(routeId)}`, refUsername) : null;
