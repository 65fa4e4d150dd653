import type { FitnessActivity } from '../FitnessActivity.ts';
import { decodePolyline, encodePolyline } from '../geo/polyline.ts';
import { haversineMeters, type LatLng } from '../geo/routeGeometry.ts';

const HIDDEN_METERS = 200;
/** Positions wander around whoever is back home and forgets to stop, which is no way. */
const WANDERED_M = 75;

/** Most ways begin and end at a front door, also those of people who have set no privacy zone yet. */
export function withoutEnds(activity: FitnessActivity): FitnessActivity {
  const { routePolyline, routeTrack } = activity;
  const line = inner(decodePolyline(routePolyline), (place) => place);
  return {
    ...activity,
    routePolyline: line.length > 1 ? encodePolyline(line) : null,
    ...(routeTrack && {
      routeTrack: inner(routeTrack, ({ latitude, longitude }) => ({ lat: latitude, lng: longitude })),
    }),
  };
}

function inner<Point>(points: readonly Point[], toPlace: (point: Point) => LatLng): Point[] {
  const distances = distancesMoved(points.map(toPlace));
  const end = (distances.at(-1) ?? 0) - HIDDEN_METERS;
  return points.filter((_point, index) => {
    const distance = distances[index] ?? 0;
    return distance >= HIDDEN_METERS && distance <= end;
  });
}

function distancesMoved(places: readonly LatLng[]): number[] {
  let [from] = places;
  let sum = 0;
  return places.map((place) => {
    const metres = from ? haversineMeters(from, place) : 0;
    if (metres >= WANDERED_M) {
      from = place;
      sum += metres;
    }
    return sum;
  });
}
