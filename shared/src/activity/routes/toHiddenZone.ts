import type { PrivacyZone } from './PrivacyZone.ts';
import { placeFrom } from './zoneShapes.ts';

/** A circle of which others see nothing. */
export type HiddenZone = Pick<PrivacyZone, 'latitude' | 'longitude' | 'radiusMeters'>;

/** How far the middle moves, as a part of the radius. */
const MOST_SHIFT = 0.5;

/**
 * What is hidden for a zone. Many ways that end at its edge give its middle away, so that lies somewhere near the zone's
 * own, and the zone is covered from there. Chance decides where, once for each zone: its id is random and known to its
 * owner only.
 */
export function toHiddenZone({ privacyZoneId, latitude, longitude, radiusMeters }: PrivacyZone): HiddenZone {
  const digits = privacyZoneId.replaceAll('-', '');
  const chance = (from: number) => Number.parseInt(digits.slice(from, from + 8), 16) / 2 ** 32;
  // The root spreads the places evenly over the circle.
  const shift = MOST_SHIFT * radiusMeters * Math.sqrt(chance(0));
  const { lat, lng } = placeFrom({ lat: latitude, lng: longitude }, shift, 2 * Math.PI * chance(24));
  return { latitude: lat, longitude: lng, radiusMeters: (1 + MOST_SHIFT) * radiusMeters };
}
