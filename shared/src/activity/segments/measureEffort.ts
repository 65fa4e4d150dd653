import { cumulativeDistances, type LatLng, resampleRoute } from '../geo/routeGeometry.ts';
import { valueAtDistance } from '../geo/valueAtDistance.ts';
import { projectOntoStretch, type RouteGeometry } from '../routes/routeGeometry.ts';
import { clamp } from '../../utils/clamp.ts';

/** Two recordings of one path lie that far apart. */
const NEAR_M = 30;
/** Looked at so often, no other path can pass for a segment. */
const STEP_M = 40;
/** How much longer than the segment's own a way between two looks may be. */
const SLACK_M = 50;

interface Recording {
  way: RouteGeometry;
  /** When each point of the way was reached. */
  seconds: readonly number[];
}

/** The shortest time in which a recording leads along a segment, in its direction. Null when it leads elsewhere. */
export function measureEffort(segment: readonly LatLng[], { way, seconds }: Recording): number | null {
  const secondsAt = (alongM: number) => valueAtDistance(way.cum, seconds, alongM);
  const times = findPasses(segment, way)
    .map(({ fromM, toM }) => secondsAt(toM) - secondsAt(fromM))
    .filter((time) => time > 0);
  return times.length > 0 ? Math.min(...times) : null;
}

function findPasses(segment: readonly LatLng[], way: RouteGeometry): { fromM: number; toM: number }[] {
  const length = cumulativeDistances(segment).at(-1) ?? 0;
  const [start, ...rest] = resampleRoute(segment, clamp(Math.ceil(length / STEP_M), 4, 400) + 1);
  if (!start || length === 0) return [];
  const passes = [];
  for (let searchM = 0; searchM < way.totalM;) {
    const { alongM: fromM, distanceM } = projectOntoStretch(way, start, searchM, way.totalM, NEAR_M);
    if (distanceM > NEAR_M) break;
    const toM = follow(way, fromM, rest, length / rest.length);
    if (toM !== null) passes.push({ fromM, toM });
    searchM = Math.max(toM ?? 0, fromM + 2 * NEAR_M);
  }
  return passes;
}

/** Where a way reaches the last of these places, or null when it misses one. */
function follow(way: RouteGeometry, fromM: number, places: readonly LatLng[], stepM: number) {
  let reachedM = fromM;
  for (const place of places) {
    const { alongM, distanceM } = projectOntoStretch(way, place, reachedM, reachedM + stepM + SLACK_M);
    if (distanceM > NEAR_M) return null;
    reachedM = alongM;
  }
  return reachedM;
}
