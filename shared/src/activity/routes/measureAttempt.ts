import type { RouteTrackPoint } from '../FitnessActivity.ts';
import { haversineMeters, type LatLng } from '../geo/routeGeometry.ts';
import type { PacingSample } from './ghostPacing.ts';
import { isLoop } from './isLoop.ts';
import { orientRoute } from './orientRoute.ts';
import { buildRouteGeometry, toLngLat } from './routeGeometry.ts';
import { advanceRouteProgress, startOfRoute } from './routeProgress.ts';

export interface MeasuredAttempt {
  /** 0 to 100. */
  coveragePercent: number;
  isCompleted: boolean;
  isReversed: boolean;
  /** Null for an attempt that was broken off. */
  elapsedSeconds: number | null;
  /** When the person was how far along the route. */
  pacing: PacingSample[];
}

/** Positions are a little off, and people stop a few steps early. */
const WHOLE = 0.95;
const SLACK_M = 30;
/** Recordings hold a place every few metres. Where they lack more, the device had no signal. */
const LOST_M = 250;

/** How much of a route a recording follows, in the direction in which it follows more. */
export function measureAttempt(
  route: readonly LatLng[],
  track: readonly RouteTrackPoint[],
): MeasuredAttempt | null {
  const forwards = follow(route, track, false);
  if (!forwards || forwards.isCompleted) return forwards;
  const backwards = follow(route, track, true);
  return backwards && backwards.coveragePercent > forwards.coveragePercent ? backwards : forwards;
}

function follow(
  route: readonly LatLng[],
  track: readonly RouteTrackPoint[],
  reversed: boolean,
): MeasuredAttempt | null {
  const [first] = track;
  if (!first) return null;
  const joinAt = toLngLat({ lat: first.latitude, lng: first.longitude });
  const geometry = buildRouteGeometry(
    orientRoute(route.map(toLngLat), { reversed, isLoop: isLoop(route), joinAt }),
  );
  if (!geometry) return null;
  let progress = startOfRoute;
  let covered = 0;
  let lostM = 0;
  let last: LatLng | null = null;
  let startedAt = first.elapsedSeconds;
  const pacing: PacingSample[] = [];
  for (const { latitude, longitude, elapsedSeconds, breakBefore } of track) {
    const position = { lat: latitude, lng: longitude };
    const { state } = advanceRouteProgress(progress, { geometry, position, now: elapsedSeconds * 1000 });
    const advance = state.completedM - progress.completedM;
    const stepM = last ? haversineMeters(last, position) : 0;
    // Who takes a short cut is far along the route, but has not covered what lies between.
    covered += Math.min(advance, lostM + stepM + SLACK_M);
    // The guidance finds them on the route again a few places later.
    if (advance > 0) lostM = 0;
    else if (stepM > LOST_M && !breakBefore) lostM += stepM;
    if (advance > 0) pacing.push({ distanceMeters: state.completedM, elapsedSeconds });
    // Time runs from the last moment at the start: the way there and the wait don't count.
    else if (pacing.length === 0) startedAt = elapsedSeconds;
    [progress, last] = [state, position];
  }
  const share = Math.min(1, covered / geometry.totalM);
  const isCompleted = share >= WHOLE;
  return {
    coveragePercent: share * 100,
    isCompleted,
    isReversed: reversed,
    elapsedSeconds: isCompleted ? (pacing.at(-1)?.elapsedSeconds ?? 0) - startedAt : null,
    pacing: pacing.map((sample) => ({ ...sample, elapsedSeconds: sample.elapsedSeconds - startedAt })),
  };
}
