import { API_BASE_URL } from '#/lib/client/apiAddress';

const SERVICE = process.env.EXPO_PUBLIC_AVATAR_URL || API_BASE_URL.replace(/\/api$/, '');
/** The service that draws faces for people without a photo. The local server has one beside /api. */
const REVURU_MAKER_URL = `${SERVICE}/revurumaker`;
const FEMALE_AVATAR_SEED = 'f-';

/** What a face is drawn from. The same seed gives the same face. */
export function revuruAvatarSeed(seed: string, gender: string | null | undefined): string {
  const plain = seed.startsWith(FEMALE_AVATAR_SEED) ? seed.slice(FEMALE_AVATAR_SEED.length) : seed;
  return gender === 'Female' ? FEMALE_AVATAR_SEED + plain : plain;
}

export const revuruAvatarUrl = (seed: string, size = 448): string =>
  `${REVURU_MAKER_URL}/api/avatar/${encodeURIComponent(seed)}.png?size=${size}`;
