/*
 * Turns a gym into address text and a map link, which prefers the place id and falls back on the
 * text.
 */
import type { GymLocation } from './GymLocation.ts';

const MAPS = 'https://www.google.com/maps';

/** A gym's address in one line. */
export const getGymAddress = (gym: GymLocation | null | undefined): string =>
  [gym?.address, gym?.city, gym?.state, gym?.postalCode].filter(Boolean).join(', ');

export function getGymMapsUrl(gym: GymLocation | null | undefined): string | null {
  if (gym?.googlePlaceId) return `${MAPS}/place/?q=place_id:${gym.googlePlaceId}`;
  const address = getGymAddress(gym);
  // A gym without any address part gives null, not a search for nothing.
  return address ? `${MAPS}/search/?api=1&query=${encodeURIComponent(address)}` : null;
}
