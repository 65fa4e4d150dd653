import { haversineMeters, type LatLng, pathDistanceMeters, resampleRoute } from '../geo/routeGeometry.ts';
import { clamp } from '../../utils/clamp.ts';

const PLACES = 20;

/** Whether two ways are one to whoever takes them: nobody cuts the same hill at the same metre. */
export function isSameStretch(one: readonly LatLng[], other: readonly LatLng[]): boolean {
  const apartM = clamp(pathDistanceMeters(one) / 10, 30, 100);
  const others = resampleRoute(other, PLACES);
  return resampleRoute(one, PLACES).every((place, index) => {
    const counterpart = others[index];
    return counterpart !== undefined && haversineMeters(place, counterpart) <= apartM;
  });
}
