import { validateUsername } from '@corvanta/shared/src/account/userName';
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
