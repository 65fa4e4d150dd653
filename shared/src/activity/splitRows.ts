import { distanceM } from './geo/distanceM.ts';
import type { FitnessActivity, RouteTrackPoint } from './FitnessActivity.ts';
import { paceSecPerKm } from './runFigures.ts';
import { derivePartialSplit } from './splitBars.ts';

interface SplitRow {
  distanceM: number;
  seconds: number;
  paceSecPerKm: number;
}

interface SplitRows {
  /** In which they were counted: those that the person had on that day. */
  units: 'metric' | 'imperial';
  whole: SplitRow[];
  /** What came after the last whole kilometre or mile. Null where it is too short, or nobody knows how long it took. */
  last: SplitRow | null;
  averagePace: number;
}

type Recorded = Pick<
  FitnessActivity,
  'splits' | 'distanceMeters' | 'durationSeconds' | 'startedAt' | 'endedAt' | 'routeTrack'
>;

/** Between a kilometre and a mile. */
const BETWEEN_UNITS_M = 1300;

/**
 * An activity's kilometres or miles, all by the recording's clock: it goes on at a red light, and stops in a pause. The
 * activity's own duration leaves out both. Others may have only a part of the track, which tells nothing of the end.
 */
export function toSplitRows(activity: Recorded, isTrackWhole: boolean): SplitRows {
  const whole = (activity.splits ?? []).map((split) => ({
    distanceM: split.distanceMeters,
    seconds: split.seconds,
    paceSecPerKm: split.paceSecondsPerKm,
  }));
  const units = (whole[0]?.distanceM ?? 0) > BETWEEN_UNITS_M ? 'imperial' : 'metric';
  const sum = (rows: readonly SplitRow[], key: 'distanceM' | 'seconds') =>
    rows.reduce((total, row) => total + row[key], 0);
  const seconds = isTrackWhole ? secondsOfEnd(activity, sum(whole, 'distanceM')) : null;
  const last =
    seconds &&
    derivePartialSplit({
      units,
      distanceM: activity.distanceMeters ?? 0,
      durationSec: sum(whole, 'seconds') + seconds,
      splits: whole,
    });
  const rows = last ? [...whole, last] : whole;
  return {
    units,
    whole,
    last: last || null,
    averagePace: paceSecPerKm(sum(rows, 'distanceM'), sum(rows, 'seconds')),
  };
}

/** Time that clocks lose by rounding. */
const SAME_SECONDS = 5;

/** How long the way took after so many metres. Null where nobody knows. */
function secondsOfEnd(activity: Recorded, fromM: number): number | null {
  const { routeTrack = [], distanceMeters, durationSeconds, splits, startedAt, endedAt } = activity;
  const total = distanceMeters ?? 0;
  const legs = toLegs(routeTrack);
  if (legs.length > 0) {
    // A track has fewer places than were recorded, so it is a little shorter.
    const scale = legs.reduce((sum, { metres }) => sum + metres, 0) / total;
    return secondsOfLast(legs, (total - fromM) * scale);
  }
  const passed = (Date.parse(endedAt) - Date.parse(startedAt)) / 1000;
  const hasStopped = Math.abs(passed - durationSeconds) > SAME_SECONDS;
  if (hasStopped) return null;
  return durationSeconds - (splits ?? []).reduce((sum, { seconds }) => sum + seconds, 0);
}

interface Leg {
  metres: number;
  seconds: number;
}

const toLegs = (track: readonly RouteTrackPoint[]): Leg[] =>
  track.flatMap((to, place) => {
    const from = track[place - 1];
    // Whatever happened during a pause is no part of the recording.
    if (!from || to.breakBefore) return [];
    return { metres: distanceM(from, to), seconds: to.elapsedSeconds - from.elapsedSeconds };
  });

function secondsOfLast(legs: readonly Leg[], metres: number): number {
  let [rest, seconds] = [metres, 0];
  for (const leg of legs.toReversed()) {
    if (rest <= 0) break;
    seconds += leg.seconds * Math.min(1, rest / (leg.metres || rest));
    rest -= leg.metres;
  }
  return seconds;
}
