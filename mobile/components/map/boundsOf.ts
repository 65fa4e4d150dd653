import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { joinLine } from '@corvanta/shared/src/activity/geo/lngNear';

/** About 200 metres: a shorter way isn't blown up to fill the map. */
const LEAST_DEGREES = 0.002;

/** What a map has to show for all of these places to be seen. */
export function boundsOf(places: readonly LngLat[]): [number, number, number, number] {
  let [west, south, east, north] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [lng, lat] of joinLine(places)) {
    [west, east] = [Math.min(west, lng), Math.max(east, lng)];
    [south, north] = [Math.min(south, lat), Math.max(north, lat)];
  }
  const widen = Math.max(0, LEAST_DEGREES - (north - south), LEAST_DEGREES - (east - west)) / 2;
  return [west - widen, south - widen, east + widen, north + widen];
}
