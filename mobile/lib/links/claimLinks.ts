import { getT } from '#/lib/localization/chosenLanguage';
import { decodeSegment } from './decodeSegment';

/** A link that invites a creator to take over the profile prepared for them. */
export interface ClaimTarget {
  claimCode: string;
  /** The profile that the link's path names, if any. */
  profileParam: string | null;
}

export function parseClaimFromUrl(link: string): ClaimTarget | null {
  const claimCode = extractClaimCode(link);
  return claimCode ? { claimCode, profileParam: extractProfileParam(link) } : null;
}

export function extractClaimCode(link: string): string | null {
  const [, encoded = ''] = /[?&]claim=([^&#]*)/.exec(link) ?? [];
  const code = decodeSegment(encoded)?.trim() ?? '';
  return /^[A-Za-z0-9-]{4,64}$/.test(code) ? code : null;
}

export function extractProfileParam(link: string): string | null {
  const [address = ''] = link.split(/[?#]/);
  const path = address.replace(/^https?:\/\/[^/]*/i, '').replace(/^corvanta:\/\//i, '/');
  const [first, second] = path.split('/').filter(Boolean);
  if (first === undefined) return null;
  if (second !== undefined) {
    return first === 'u' || first === 'creator' ? (decodeSegment(second) ?? null) : null;
  }
  const name = decodeSegment(first);
  return name?.startsWith('@') ? name : null;
}

export const CREATOR_SUPPORT_EMAIL =
  process.env.EXPO_PUBLIC_CREATOR_SUPPORT_EMAIL || 'creators@corvanta.example';

export function creatorSupportMailto(handle?: string | null) {
  const t = getT();
  const subject = handle ? t('Claim request: @{handle}', { handle }) : t('Claim request');
  return `mailto:${CREATOR_SUPPORT_EMAIL}?subject=${encodeURIComponent(subject)}`;
}
