import { clamp } from '../../utils/clamp.ts';
import { distanceM } from './distanceM.ts';

/** Degrees. */
export interface LatLng {
  lat: number;
  lng: number;
}

const RADIANS = Math.PI / 180;
/** Two points closer than this are one. */
const NO_SPAN_M = 1e-9;

export const SEGMENT_RESAMPLE_POINTS = 400;

export const haversineMeters = (a: LatLng, b: LatLng): number =>
  distanceM({ latitude: a.lat, longitude: a.lng }, { latitude: b.lat, longitude: b.lng });

/** The metres from the start at each point. */
export function cumulativeDistances(points: readonly LatLng[]): number[] {
  let sum = 0;
  return points.map((point, place) => {
    const before = points[place - 1];
    if (before) sum += haversineMeters(before, point);
    return sum;
  });
}

export const pathDistanceMeters = (points: readonly LatLng[]): number =>
  cumulativeDistances(points).at(-1) ?? 0;

/** The place so many metres along a line, which may lie between two of its points. */
export function interpolateAtDistance(
  points: readonly LatLng[],
  distances: readonly number[],
  distance: number,
): LatLng {
  const first = points[0] ?? { lat: 0, lng: 0 };
  const last = points.at(-1) ?? first;
  if (distance <= 0) return first;
  if (distance >= (distances.at(-1) ?? 0)) return last;
  const place = firstAtLeast(distances, distance);
  const from = points[place - 1] ?? first;
  const to = points[place] ?? last;
  const start = distances[place - 1] ?? 0;
  const span = (distances[place] ?? 0) - start;
  const share = span <= NO_SPAN_M ? 0 : (distance - start) / span;
  return { lat: from.lat + (to.lat - from.lat) * share, lng: from.lng + (to.lng - from.lng) * share };
}

/** From the second on, the first point at which a distance is reached, or else the last. They never fall, so halving finds it. */
export function firstAtLeast(distances: readonly number[], distance: number): number {
  let [low, high] = [1, distances.length - 1];
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((distances[middle] ?? 0) >= distance) high = middle;
    else low = middle + 1;
  }
  return low;
}

/** So many points at equal distances along a line. */
export function resampleRoute(points: readonly LatLng[], count = SEGMENT_RESAMPLE_POINTS): LatLng[] {
  if (points.length < 2 || count < 2) return [...points];
  const distances = cumulativeDistances(points);
  const length = distances.at(-1) ?? 0;
  return Array.from({ length: count }, (_value, place) =>
    interpolateAtDistance(points, distances, (place / (count - 1)) * length),
  );
}

const rangeOf = (points: readonly unknown[], from: number, to: number) =>
  [Math.max(0, Math.min(from, to)), Math.min(points.length - 1, Math.max(from, to))] as const;

/** Degrees from north, clockwise, at which one sets out. */
export function bearingBetween(from: LatLng, to: LatLng): number {
  const [fromLat, toLat] = [from.lat * RADIANS, to.lat * RADIANS];
  const across = (to.lng - from.lng) * RADIANS;
  const east = Math.sin(across) * Math.cos(toLat);
  const north = Math.cos(fromLat) * Math.sin(toLat) - Math.sin(fromLat) * Math.cos(toLat) * Math.cos(across);
  return (Math.atan2(east, north) / RADIANS + 360) % 360;
}

export interface ElevationSample {
  altitudeMeters: number;
  /** From the start of the route. Without it the samples are spread evenly. */
  distanceMeters?: number | null;
}

export interface SegmentMetrics {
  distanceMeters: number;
  /** These four are null where the height isn't known. */
  elevationGainMeters: number | null;
  elevationLossMeters: number | null;
  averageGradePercent: number | null;
  maxGradePercent: number | null;
  start: LatLng;
  end: LatLng;
  meanBearingDegrees: number;
  startDistanceMeters: number;
  endDistanceMeters: number;
}

/** What a stretch of a route is like. */
export function computeSegmentMetrics(
  points: readonly LatLng[],
  from: number,
  to: number,
  profile: readonly ElevationSample[] = [],
): SegmentMetrics {
  const [low, high] = rangeOf(points, from, to);
  const distances = cumulativeDistances(points);
  const startDistanceMeters = distances[low] ?? 0;
  const endDistanceMeters = distances[high] ?? 0;
  const start = points[low] ?? { lat: 0, lng: 0 };
  const end = points[high] ?? start;
  return {
    distanceMeters: endDistanceMeters - startDistanceMeters,
    ...climbBetween(startDistanceMeters, endDistanceMeters, profile, distances.at(-1) || 1),
    start,
    end,
    meanBearingDegrees: bearingBetween(start, end),
    startDistanceMeters,
    endDistanceMeters,
  };
}

const STEP_M = 25;
/** Smaller differences between two samples are noise. */
const NOISE_M = 0.5;
const STEEPEST_PERCENT = 60;

function climbBetween(start: number, end: number, profile: readonly ElevationSample[], routeLength: number) {
  const distance = end - start;
  if (profile.length < 2 || distance < 1) {
    return {
      elevationGainMeters: null,
      elevationLossMeters: null,
      averageGradePercent: null,
      maxGradePercent: null,
    };
  }
  const positions = positionsOf(profile, routeLength);
  const count = clamp(Math.round(distance / STEP_M), 8, 200);
  const step = distance / count;
  const heights = Array.from({ length: count + 1 }, (_value, place) =>
    altitudeAt(profile, positions, start + place * step),
  );
  let [gain, loss, steepest] = [0, 0, 0];
  for (const [place, height] of heights.entries()) {
    const rise = height - (heights[place - 1] ?? height);
    if (rise > NOISE_M) gain += rise;
    if (rise < -NOISE_M) loss -= rise;
    if (step > NOISE_M) steepest = Math.max(steepest, (Math.abs(rise) / step) * 100);
  }
  return {
    elevationGainMeters: gain,
    elevationLossMeters: loss,
    averageGradePercent: (((heights.at(-1) ?? 0) - (heights[0] ?? 0)) / distance) * 100,
    maxGradePercent: Math.min(steepest, STEEPEST_PERCENT),
  };
}

/** How far along a route each sample lies. */
export function positionsOf(profile: readonly ElevationSample[], routeLength: number): number[] {
  const isMeasured = profile[0]?.distanceMeters != null && profile.at(-1)?.distanceMeters != null;
  return profile.map(({ distanceMeters }, place) =>
    isMeasured ? (distanceMeters ?? 0) : (routeLength * place) / (profile.length - 1),
  );
}

function altitudeAt(profile: readonly ElevationSample[], positions: readonly number[], distance: number) {
  const place = positions.findIndex((position) => position >= distance);
  if (place <= 0) return profile.at(place)?.altitudeMeters ?? 0;
  const [from, to] = [positions[place - 1] ?? 0, positions[place] ?? 0];
  const [low, high] = [profile[place - 1]?.altitudeMeters ?? 0, profile[place]?.altitudeMeters ?? 0];
  return to - from <= 1e-6 ? low : low + ((high - low) * (distance - from)) / (to - from);
}
