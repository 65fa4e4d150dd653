import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import { distanceM } from '@corvanta/shared/src/activity/geo/distanceM';
import type { TrackPoint } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { pathDistanceMeters } from '@corvanta/shared/src/activity/geo/routeGeometry';

/** Each writer has names of its own, such as "trail_running" or "Road cycling". */
const NAMES: readonly [RegExp, FitnessActivityTypeEnum][] = [
  [/run|jog/i, 'RUN'],
  [/cycl|bik|\bride/i, 'CYCLE'],
  [/hik|trek/i, 'HIKE'],
  [/walk/i, 'WALK'],
  [/swim/i, 'SWIM'],
  [/\brow/i, 'ROWING'],
];

/** Whoever is faster than 25 km/h for a tenth of the way sits on a bike. */
const RIDING_MPS = 7;
const RIDDEN_SHARE = 0.1;
/** Few plan to run further than a marathon. */
const LONGEST_PLANNED_RUN_M = 45_000;

/** What somebody did on the way of a file. */
export function typeOfTrack(name: string, points: readonly TrackPoint[]): FitnessActivityTypeEnum {
  const named = NAMES.find(([pattern]) => pattern.test(name));
  if (named) return named[1];
  const isPlanned = points.every(({ at }) => at === null);
  const way = points.map(({ latitude: lat, longitude: lng }) => ({ lat, lng }));
  if (isPlanned && pathDistanceMeters(way) > LONGEST_PLANNED_RUN_M) return 'CYCLE';
  let [metres, ridden] = [0, 0];
  for (const [place, to] of points.entries()) {
    const from = points[place - 1];
    if (!from || from.at === null || to.at === null) continue;
    const leg = distanceM(from, to);
    metres += leg;
    if (leg * 1000 > RIDING_MPS * (to.at - from.at)) ridden += leg;
  }
  return ridden > RIDDEN_SHARE * metres ? 'CYCLE' : 'RUN';
}
