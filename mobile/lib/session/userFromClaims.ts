import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';

type Claims = Record<string, unknown>;

const IDENTITY = 'http://schemas.xmlsoap.org/ws/2005/05/identity/claims';
const ROLE = 'http://schemas.microsoft.com/ws/2008/06/identity/claims/role';
const PROFILE_ID_ENDING = '/ws/claims/creatorprofileid';

/** Builds a user from the access token, for an offline start without a stored user. */
export function buildFallbackUserInfoFromClaims(
  claims: Claims,
  extras: { creatorProfileIdFallback?: string | null; measurementSystemFallback?: string | null } = {},
): UserInfo | null {
  const userId = claims.sub ?? claims.nameid ?? claims[`${IDENTITY}/nameidentifier`];
  if (typeof userId !== 'string' || !userId.trim()) return null;
  const email = claims.email ?? claims[`${IDENTITY}/emailaddress`];
  const userName =
    claims.preferred_username ?? claims.unique_name ?? claims[`${IDENTITY}/name`] ?? claims.name;
  const creatorProfileId = pickCreatorProfileIdFromClaims(claims) ?? extras.creatorProfileIdFallback?.trim();
  const measurementSystem = extras.measurementSystemFallback;
  return {
    userId,
    ...(creatorProfileId && { creatorProfileId }),
    ...(typeof email === 'string' && { email }),
    ...(typeof userName === 'string' && { userName }),
    ...((measurementSystem === 'metric' || measurementSystem === 'imperial') && { measurementSystem }),
    roles: [claims.roles ?? claims.role ?? claims[ROLE]].flat().filter((role) => typeof role === 'string'),
    emailConfirmed: true,
    onboardingStatus: 'Completed',
  };
}

export function pickCreatorProfileIdFromClaims(claims: Claims): string | undefined {
  const namespaced = Object.keys(claims).find((name) => name.toLowerCase().endsWith(PROFILE_ID_ENDING));
  return [
    claims.creatorProfileId,
    claims.creator_profile_id,
    claims.CreatorProfileId,
    namespaced && claims[namespaced],
  ]
    .map((value) => (typeof value === 'string' ? value.trim() : ''))
    .find((value) => value !== '');
}
