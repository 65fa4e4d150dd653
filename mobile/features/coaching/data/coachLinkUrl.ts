import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** What a coach can send to anybody. */
export const coachLinkUrl = (slug: string) => `${SITE_ORIGIN}/c/${slug}`;
