import { EARTH_RADIUS_M } from '../geo/distanceM.ts';
import type { LatLng } from '../geo/routeGeometry.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { roundTo } from '../../units/numberText.ts';
import { METRES_PER_MILE } from '../../units/mile.ts';

const FEET_PER_M = 3.28084;
const RADIANS = Math.PI / 180;

/** Where somebody arrives who leaves a place in this direction: radians, clockwise from north. */
export function placeFrom(from: LatLng, metres: number, bearing: number): LatLng {
  const [lat, lng] = [from.lat * RADIANS, from.lng * RADIANS];
  const angle = metres / EARTH_RADIUS_M;
  const toLat = Math.asin(
    Math.sin(lat) * Math.cos(angle) + Math.cos(lat) * Math.sin(angle) * Math.cos(bearing),
  );
  const toLng =
    lng +
    Math.atan2(
      Math.sin(bearing) * Math.sin(angle) * Math.cos(lat),
      Math.cos(angle) - Math.sin(lat) * Math.sin(toLat),
    );
  return { lat: toLat / RADIANS, lng: toLng / RADIANS };
}

/** The closed ring around a place, clockwise from its northernmost point. */
export const zoneCirclePoints = (centre: LatLng, radius: number, segments = 64): LatLng[] =>
  Array.from({ length: segments + 1 }, (_none, step) =>
    placeFrom(centre, radius, (2 * Math.PI * (step % segments)) / segments),
  );

export function formatZoneRadius(metres: number, isImperial: boolean): Phrase {
  const miles = metres / METRES_PER_MILE;
  if (isImperial && miles < 0.2) {
    return phrase('{radius} ft', { radius: Math.round((metres * FEET_PER_M) / 10) * 10 });
  }
  if (isImperial) return phrase('{radius} mi', { radius: roundTo(Math.round(miles * 20) / 20, 2) });
  if (metres >= 1000) return phrase('{radius} km', { radius: roundTo(metres / 1000, 1) });
  return phrase('{radius} m', { radius: Math.round(metres) });
}
