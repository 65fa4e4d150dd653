import { haversineMeters, type LatLng } from '../geo/routeGeometry.ts';
import { buildRouteGeometry, projectOntoRoute, toLngLat } from './routeGeometry.ts';
import type { HiddenZone } from './toHiddenZone.ts';

/** What of a way lies outside all zones, one list for each stretch. */
export function outsideZones<Point>(
  points: readonly Point[],
  toPlace: (point: Point) => LatLng,
  zones: readonly HiddenZone[],
): Point[][] {
  const stretches: Point[][] = [];
  let last: LatLng | null = null;
  for (const point of points) {
    const from: LatLng | null = last;
    const place = toPlace(point);
    const isHidden = zones.some((zone) => metersToCentre(zone, place) <= zone.radiusMeters);
    last = isHidden ? null : place;
    if (isHidden) continue;
    // Two places far apart may have a zone between them, which a line would show the way through.
    const isJoined = from !== null && !zones.some((zone) => crosses(zone, from, place));
    if (isJoined) stretches.at(-1)?.push(point);
    else stretches.push([point]);
  }
  return stretches;
}

/** Whether a way leads through a zone, however little of it. */
export function touchesZones(points: readonly LatLng[], zones: readonly HiddenZone[]): boolean {
  const [first, ...others] = outsideZones(points, (place) => place, zones);
  return others.length > 0 || first?.length !== points.length;
}

const centreOf = ({ latitude, longitude }: HiddenZone): LatLng => ({ lat: latitude, lng: longitude });

const metersToCentre = (zone: HiddenZone, place: LatLng) => haversineMeters(centreOf(zone), place);

function crosses(zone: HiddenZone, from: LatLng, to: LatLng): boolean {
  if (metersToCentre(zone, from) - haversineMeters(from, to) > zone.radiusMeters) return false;
  const leg = buildRouteGeometry([toLngLat(from), toLngLat(to)]);
  return leg !== null && projectOntoRoute(leg, centreOf(zone)).distanceM <= zone.radiusMeters;
}

/** A line can't have gaps, so the longest stretch stands for it. */
export const longestStretch = <Point>(stretches: readonly Point[][]): Point[] =>
  stretches.reduce<Point[]>((longest, each) => (each.length > longest.length ? each : longest), []);
