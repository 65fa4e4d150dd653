import { firstAtLeast, type LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { clamp } from '@corvanta/shared/src/utils/clamp';

/** A stretch in which the pace stayed the same. Seconds and recorded metres from the start. */
export interface SplitSegment {
  startTimeSec: number;
  endTimeSec: number;
  startDistanceM: number;
  endDistanceM: number;
  paceSecPerKm: number;
}

/** What a replay runs along. The drawn line is smoother than the recorded way, so it has a length of its own. */
export interface ReplayTimeline {
  durationSeconds: number;
  /** As it was recorded. */
  distanceMeters: number;
  avgPaceSecPerKm: number;
  /** In the order of time. They may be unknown. */
  splitSegments: readonly SplitSegment[];
  /** The drawn line: at least one point. */
  points: readonly LatLng[];
  /** The line's length up to each point. */
  cumulativeRouteMeters: readonly number[];
  routeMeters: number;
  /** How much was climbed up to a recorded distance. */
  elevationSamples?: readonly { distanceM: number; gainM: number }[];
  elevationGainMeters: number;
}

export interface ReplaySample {
  /** From 0 to 1. */
  progress: number;
  elapsedSec: number;
  distanceM: number;
  /** Along the drawn line. */
  routeDistanceM: number;
  position: LatLng;
  elevGainM: number;
  paceSecPerKm: number;
}

const finite = (value: number) => (Number.isFinite(value) ? value : 0);

/** How far a value has come between two others. It has passed what has no length. */
const shareOf = (value: number, from: number, to: number) =>
  to <= from ? 1 : clamp(finite((value - from) / (to - from)), 0, 1);

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** Where everything stands at a part of the replay, from 0 to 1. */
export function sampleReplayTimeline(timeline: ReplayTimeline, fraction: number): ReplaySample {
  const progress = clamp(finite(fraction), 0, 1);
  const elapsedSec = progress * timeline.durationSeconds;
  const { distanceM, paceSecPerKm } = wayAt(timeline, progress, elapsedSec);
  const { distanceMeters, routeMeters } = timeline;
  const routeDistanceM = distanceMeters > 0 ? (distanceM / distanceMeters) * routeMeters : 0;
  return {
    progress,
    elapsedSec,
    distanceM,
    routeDistanceM,
    position: positionAtRouteDistance(timeline, routeDistanceM),
    elevGainM: gainAt(timeline, progress, distanceM),
    paceSecPerKm,
  };
}

function wayAt(timeline: ReplayTimeline, progress: number, elapsedSec: number) {
  const { splitSegments, distanceMeters, avgPaceSecPerKm } = timeline;
  const segment = splitSegments.find(({ endTimeSec }) => endTimeSec >= elapsedSec) ?? splitSegments.at(-1);
  if (!segment) return { distanceM: distanceMeters * progress, paceSecPerKm: avgPaceSecPerKm };
  const share = shareOf(elapsedSec, segment.startTimeSec, segment.endTimeSec);
  const distance = between(segment.startDistanceM, segment.endDistanceM, share);
  return { distanceM: clamp(finite(distance), 0, distanceMeters), paceSecPerKm: segment.paceSecPerKm };
}

function gainAt(
  { elevationSamples, elevationGainMeters }: ReplayTimeline,
  progress: number,
  distanceM: number,
) {
  const first = elevationSamples?.[0];
  if (!elevationSamples || !first) return elevationGainMeters * progress;
  if (distanceM <= first.distanceM) return first.gainM;
  const place = elevationSamples.findIndex((sample, index) => index > 0 && sample.distanceM >= distanceM);
  const after = elevationSamples.at(place) ?? first; // beyond the last sample that one counts
  const before = elevationSamples.at(place < 0 ? -2 : place - 1) ?? first;
  return between(before.gainM, after.gainM, shareOf(distanceM, before.distanceM, after.distanceM));
}

/** A place on the line, and the last of its points that lies behind. */
export function placeOnRoute(
  { points, cumulativeRouteMeters, routeMeters }: ReplayTimeline,
  metres: number,
): { position: LatLng; routeSliceEndIndex: number } {
  const first = points[0] ?? { lat: 0, lng: 0 };
  const wanted = clamp(finite(metres), 0, routeMeters);
  if (wanted <= 0 || points.length < 2) return { position: first, routeSliceEndIndex: 0 };
  const index = firstAtLeast(cumulativeRouteMeters, wanted);
  const [from, to] = [points[index - 1] ?? first, points[index] ?? first];
  const share = shareOf(wanted, cumulativeRouteMeters[index - 1] ?? 0, cumulativeRouteMeters[index] ?? 0);
  return {
    position: { lat: between(from.lat, to.lat, share), lng: between(from.lng, to.lng, share) },
    routeSliceEndIndex: share === 1 ? index : index - 1,
  };
}

export const positionAtRouteDistance = (timeline: ReplayTimeline, metres: number): LatLng =>
  placeOnRoute(timeline, metres).position;

const LEAST_WINDOW_M = 15;
const WINDOW_SHARE = 0.005;

/** Where somebody at this distance is heading: degrees from north, clockwise. At the very end, where they came from. */
export function bearingAtRouteDistance(timeline: ReplayTimeline, metres: number): number {
  const { routeMeters } = timeline;
  const window = Math.max(LEAST_WINDOW_M, routeMeters * WINDOW_SHARE);
  const here = clamp(finite(metres), 0, routeMeters);
  const ahead = Math.min(routeMeters, here + window);
  const [from, to] = ahead > here ? [here, ahead] : [Math.max(0, here - window), here];
  return headingBetween(positionAtRouteDistance(timeline, from), positionAtRouteDistance(timeline, to));
}

function headingBetween(from: LatLng, to: LatLng): number {
  const east = (to.lng - from.lng) * Math.cos(((from.lat + to.lat) / 2) * (Math.PI / 180));
  const north = to.lat - from.lat;
  if (east === 0 && north === 0) return 0;
  return toHeading((Math.atan2(east, north) * 180) / Math.PI);
}

/** From 0 up to 360. */
const toHeading = (degrees: number) => finite(((degrees % 360) + 360) % 360);

/** Turns part of the way towards another heading, on the shorter side. */
export function smoothBearing(current: number, target: number, factor: number): number {
  const [from, to] = [toHeading(current), toHeading(target)];
  const turn = ((((to - from) % 360) + 540) % 360) - 180;
  return toHeading(from + turn * clamp(finite(factor), 0, 1));
}

/** Sets out from rest, speeds up over the ramp, and then keeps its speed to the end. */
export function rampedProgress(t: number, ramp: number): number {
  const rest = clamp(ramp, 0.0001, 0.5);
  const way = t < rest ? (t * t) / (2 * rest) : t - rest / 2;
  return clamp(finite(way / (1 - rest / 2)), 0, 1);
}

/** Cuts a line's corners off, so many times. Its ends stay. */
export function chaikinSmooth(points: readonly LatLng[], passes: number): readonly LatLng[] {
  const [first, last] = [points[0], points.at(-1)];
  if (passes <= 0 || points.length < 3 || !first || !last) return points;
  const cut = points.slice(1).flatMap((next, place) => {
    const point = points[place] ?? next;
    return [0.25, 0.75].map((share) => ({
      lat: between(point.lat, next.lat, share),
      lng: between(point.lng, next.lng, share),
    }));
  });
  return chaikinSmooth([first, ...cut, last], passes - 1);
}
