import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { interpolateAtDistance, type LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { RouteComparison } from '@corvanta/shared/src/activity/routes/RouteComparison';
import {
  buildRouteGeometry,
  projectOntoStretch,
  type RouteGeometry,
  toLngLat,
} from '@corvanta/shared/src/activity/routes/routeGeometry';
import { cutLine } from './cutSegment.ts';
import { timeOn, toTimedWay } from './efforts.ts';

/** So near, two recordings are of the same path. */
const NEAR_M = 30;
const STEP_M = 40;
/** Everybody waits while a way is compared, and it may have any length. */
const MOST_STEPS = 5000;
/** Everybody's ways share their first corners. */
const LEAST_SECTION_M = 500;
const MOST_SECTIONS = 3;

interface Stretch {
  fromM: number;
  toM: number;
}

/** How long an activity took for its way, and for parts of it, beside earlier activities that led there too. */
export function compareWays(
  activity: FitnessActivity,
  earlier: readonly FitnessActivity[],
): RouteComparison[] {
  const way = toWay(activity);
  if (!way || way.totalM < LEAST_SECTION_M) return [];
  const own = toTimedWay(activity);
  const known = earlier.map((other) => ({ activity: other, timed: toTimedWay(other) }));
  const whole = compareTimes(way.points, own, known);
  const route: RouteComparison[] = whole
    ? [{ kind: 'ROUTE', ...whole.times, distanceMeters: Math.round(way.totalM) }]
    : [];
  // Without its track nobody knows when an activity was where.
  if (own?.timingMethod !== 'TRACK') return route;
  const tracked = known.filter((other) => other.timed?.timingMethod === 'TRACK');
  const others = tracked.filter((other) => !whole?.same.has(other));
  const sections = longestApart(others.flatMap((other) => findShared(way, toWay(other.activity))));
  return [
    ...route,
    ...sections.flatMap(({ fromM, toM }): RouteComparison[] => {
      const compared = compareTimes(cutLine(activity.routePolyline, fromM, toM), own, tracked);
      if (!compared) return [];
      const [startDistanceMeters, endDistanceMeters] = [Math.round(fromM), Math.round(toM)];
      return [{ kind: 'SECTION', ...compared.times, startDistanceMeters, endDistanceMeters }];
    }),
  ];
}

interface Earlier {
  activity: FitnessActivity;
  timed: ReturnType<typeof toTimedWay>;
}

const toWay = ({ routePolyline }: FitnessActivity) =>
  buildRouteGeometry(decodePolyline(routePolyline).map(toLngLat));

/** Null when nothing earlier led along this stretch in its direction. */
function compareTimes(stretch: readonly LatLng[], timed: Earlier['timed'], earlier: readonly Earlier[]) {
  const own = timeOn(stretch, timed);
  const others = earlier.flatMap((other) => {
    const effort = timeOn(stretch, other.timed);
    return effort ? [{ other, seconds: effort.elapsedSeconds }] : [];
  });
  const [best] = others.toSorted((a, b) => a.seconds - b.seconds);
  if (!own || !best) return null;
  return {
    same: new Set(others.map(({ other }) => other)),
    times: {
      isPersonalRecord: own.elapsedSeconds < best.seconds,
      elapsedSeconds: own.elapsedSeconds,
      bestElapsedSeconds: best.seconds,
      bestFitnessActivityId: best.other.activity.fitnessActivityId,
      earlierCount: others.length,
    },
  };
}

/** The parts of a way that lie on another one. */
function findShared(way: RouteGeometry, other: RouteGeometry | null): Stretch[] {
  if (!other) return [];
  const found: Stretch[] = [];
  const stepM = Math.max(STEP_M, way.totalM / MOST_STEPS);
  let fromM: number | null = null;
  for (let alongM = 0; alongM < way.totalM + stepM; alongM += stepM) {
    const place = interpolateAtDistance(way.points, way.cum, alongM);
    const isShared =
      alongM < way.totalM && projectOntoStretch(other, place, 0, other.totalM, NEAR_M).distanceM <= NEAR_M;
    if (isShared) fromM ??= alongM;
    if (isShared || fromM === null) continue;
    // Where two paths part, they stay near each other for a while.
    const stretch = { fromM: fromM && fromM + stepM, toM: Math.min(way.totalM, alongM - 2 * stepM) };
    if (stretch.toM - stretch.fromM >= LEAST_SECTION_M) found.push(stretch);
    fromM = null;
  }
  return found;
}

/** The longest ones, of which no two share any ground. */
function longestApart(stretches: readonly Stretch[]): Stretch[] {
  const chosen: Stretch[] = [];
  for (const stretch of stretches.toSorted((a, b) => b.toM - b.fromM - (a.toM - a.fromM))) {
    const isApart = chosen.every(({ fromM, toM }) => stretch.toM <= fromM || stretch.fromM >= toM);
    if (isApart && chosen.length < MOST_SECTIONS) chosen.push(stretch);
  }
  return chosen.toSorted((a, b) => a.fromM - b.fromM);
}
