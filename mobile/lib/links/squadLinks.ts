import { validateUsername } from '@corvanta/shared/src/account/userName';
import type { SquadShareAnswer } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { decodeSegment } from './decodeSegment';

export interface SquadShareLink {
  shareCode: string;
  /** The person who shared it, if the link says so. */
  username: string | null;
}

const NOBODY = 'shared';

/** Reads a link to a squad, of the app or of the site. Returns null for any other link. */
export function parseSquadShareLink(link: string | null | undefined): SquadShareLink | null {
  const [address = ''] = (link ?? '').split(/[?#]/);
  const [, user, code] = /(?:^|\/)squads\/([^/]+)\/([^/]+?)(?:\/app)?\/?$/.exec(address) ?? [];
  const username = decodeSegment(user ?? '');
  const shareCode = decodeSegment(code ?? '');
  if (!username || !shareCode || username.toLowerCase() === 'id') return null;
  if (!/^[A-Za-z0-9-]{4,100}$/.test(shareCode)) return null;
  const isPerson = username.toLowerCase() !== NOBODY && validateUsername(username).allMet;
  return { shareCode, username: isPerson ? username : null };
}

export const buildSquadAppLink = (shareCode: string, username?: string | null) =>
  `corvanta://squads/${encodeURIComponent(username || NOBODY)}/${encodeURIComponent(shareCode)}`;

/** The public address of a squad's invitation. */
export function buildSquadShareUrl(shareCode: string | null | undefined): string | null {
  const code = shareCode?.trim();
  return code ? `${SITE_ORIGIN}/squads/${NOBODY}/${encodeURIComponent(code)}` : null;
}

export const getShareUrlFromResponse = ({ shareUrl, shareCode }: SquadShareAnswer): string | null =>
  shareUrl?.trim() || buildSquadShareUrl(shareCode);

/** The code in what somebody has typed or pasted: a link, or the code alone. Null for anything else. */
export function parseSquadJoinCode(text: string): string | null {
  const typed = text.trim();
  const [address = ''] = typed.split(/[?#]/);
  // Browsers show the invitation's page without a name before the code.
  const code = /^(?:.*\/squads\/)?([A-Za-z0-9-]{4,100})\/?$/.exec(address)?.[1];
  return parseSquadShareLink(typed)?.shareCode ?? code ?? null;
}
