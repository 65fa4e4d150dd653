import type { LngLat } from './geoJson.ts';

/**
 * A longitude as near to another one as it gets. East of Fiji the longitudes begin anew at -180, and a line between the
 * two sides would go around the whole world: so it goes on beyond 180.
 */
export const lngNear = (lng: number, other: number): number => lng - 360 * Math.round((lng - other) / 360);

/** The same line without such a leap. */
export function joinLine(line: readonly LngLat[]): LngLat[] {
  let last = line[0]?.[0] ?? 0;
  return line.map(([lng, lat]) => [(last = lngNear(lng, last)), lat]);
}
