import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** A gym's public page, to be read. */
export const gymPageAddress = (slug: string) => `${SITE_ORIGIN.replace(/^https?:\/\//, '')}/g/${slug}`;
