import { decodePolyline } from '../geo/polyline.ts';
import {
  computeSegmentMetrics,
  type ElevationSample,
  type LatLng,
  pathDistanceMeters,
  resampleRoute,
} from '../geo/routeGeometry.ts';
import { valueAtDistance } from '../geo/valueAtDistance.ts';

/** A recorded way with places at equal distances, between which a stretch is picked. */
export interface PickableWay {
  points: LatLng[];
  /** One sample for each point. */
  profile: Required<ElevationSample>[];
  hasHeights: boolean;
}

/** The places at which a stretch starts and ends. */
export interface Stretch {
  start: number;
  end: number;
}

export function toPickableWay(
  polyline: string | null | undefined,
  heights: readonly ElevationSample[] = [],
): PickableWay {
  const line = decodePolyline(polyline);
  const points = resampleRoute(line);
  const stepM = pathDistanceMeters(line) / Math.max(1, points.length - 1);
  const distances = heights.map(({ distanceMeters }) => distanceMeters ?? 0);
  const altitudes = heights.map(({ altitudeMeters }) => altitudeMeters);
  const profile = points.map((_point, place) => ({
    distanceMeters: place * stepM,
    altitudeMeters: valueAtDistance(distances, altitudes, place * stepM),
  }));
  return { points, profile, hasHeights: heights.length > 1 };
}

/** What a stretch is like, and where it lies on the way. */
export function measureStretch({ points, profile, hasHeights }: PickableWay, { start, end }: Stretch) {
  const startDistanceMeters = profile[start]?.distanceMeters ?? 0;
  const endDistanceMeters = profile[end]?.distanceMeters ?? 0;
  const { elevationGainMeters, averageGradePercent } = computeSegmentMetrics(
    points,
    start,
    end,
    hasHeights ? profile : [],
  );
  return {
    startDistanceMeters,
    endDistanceMeters,
    distanceMeters: endDistanceMeters - startDistanceMeters,
    elevationGainMeters,
    averageGradePercent,
  };
}
