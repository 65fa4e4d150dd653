import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** Where a game is found, also by somebody who gets it as a message. */
export const wordsGameUrl = (gameId: string) => `${SITE_ORIGIN}/words/${encodeURIComponent(gameId)}`;
