import type { LngLat } from '../geo/geoJson.ts';
import { bearingBetween, haversineMeters } from '../geo/routeGeometry.ts';
import { toLatLng } from './routeGeometry.ts';

/** By how many degrees `a` points to the right of `b`: from -180 to 180. */
export const headingDifference = (a: number, b: number): number =>
  ((((a - b + 540) % 360) + 360) % 360) - 180;

/** Where somebody is heading, by the last metres of their way. Null before they have moved. */
export function recentHeading(way: readonly LngLat[], leastM = 10): number | null {
  const end = way.at(-1);
  if (!end) return null;
  const last = toLatLng(end);
  const from = way.findLast((place) => haversineMeters(toLatLng(place), last) >= leastM);
  return from ? bearingBetween(toLatLng(from), last) : null;
}
