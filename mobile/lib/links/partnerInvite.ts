import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { decodeSegment, trimSlashes } from './decodeSegment';

/** The first segment of a link that invites to train together. */
export const PARTNER_LINK_SEGMENT = 'ps';

export function normalizePartnerSessionCode(text: string): string | null {
  const code = text.trim().toUpperCase();
  return /^[A-Z0-9]{4,12}$/.test(code) ? code : null;
}

/** A link that invites to train together opens the workout, which gets the code. Returns null for any other path. */
export function mapPartnerInvitePathToWorkout(path: string, query = ''): string | null {
  const [first, encoded, ...more] = trimSlashes(path).split('/');
  if (first !== PARTNER_LINK_SEGMENT || encoded === undefined || more.length > 0) return null;
  const code = normalizePartnerSessionCode(decodeSegment(encoded) ?? '');
  if (!code) return null;
  const parameters = new URLSearchParams(query);
  parameters.set('partnerSessionCode', code);
  return `workout?${parameters.toString()}`;
}

/** Works for everybody, also where the app isn't. */
export const buildPartnerShareLink = (code: string) =>
  `${SITE_ORIGIN}/${PARTNER_LINK_SEGMENT}/${encodeURIComponent(code)}`;

/** The code in a link of either kind, as it was opened or scanned. */
export function parsePartnerCodeFromUrl(text: string): string | null {
  const [, code] = /(?:^|[/:])ps\/([A-Za-z0-9]{4,12})(?=$|[/?#])/.exec(text) ?? [];
  return code === undefined ? null : normalizePartnerSessionCode(code);
}
