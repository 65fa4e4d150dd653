/** The service that draws faces for people without a photo. */
const REVURU_MAKER_URL = `${process.env.EXPO_PUBLIC_AVATAR_URL ?? ''}/revurumaker`;
const FEMALE_AVATAR_SEED = 'f-';

/** What a face is drawn from. The same seed gives the same face. */
export function revuruAvatarSeed(seed: string, gender: string | null | undefined): string {
  const plain = seed.startsWith(FEMALE_AVATAR_SEED) ? seed.slice(FEMALE_AVATAR_SEED.length) : seed;
  return gender === 'Female' ? FEMALE_AVATAR_SEED + plain : plain;
}

export const revuruAvatarUrl = (seed: string, size = 448): string =>
  `${REVURU_MAKER_URL}/api/avatar/${encodeURIComponent(seed)}.png?size=${size}`;
