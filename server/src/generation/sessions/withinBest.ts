import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';

/** "I can do 4 and want 10", "from 5 to 10", and no weights or minutes. */
const BEST =
  /\bcan (?:(?:only|just|already|now|maybe|barely) )*(?:do|manage|get|hit) (?:(?:maybe|about|around|like|only|just|at most) )?(\d{1,2})\b(?! ?(?:kg|kilos?|lbs?|pounds?|min|k\b|km))|\bfrom (\d{1,2}) to \d{1,2}\b(?! ?(?:kg|kilos?|lbs?|pounds?|min|k\b|km))/i;
/** Several sets end before nothing more is left. */
const SHARE = 0.7;
/** One is like the other for whoever pulls up as often as they can. */
const PULL_UPS = /^(?:PULL-UP|CHIN-UP|NEUTRAL.*PULL-UP|CHEST\.TO.*PULL-UP|WIDE.*PULL-UP)$/;

/** Nobody does sets of six who can do four. */
export function withinBest(
  entry: WorkoutDataEntry,
  prompt: string,
  wanted: readonly Exercise[],
): WorkoutDataEntry {
  const [, can, from] = BEST.exec(prompt) ?? [];
  const best = Number(can ?? from);
  const isMeant = wanted.some(
    ({ exerciseCode, exerciseMeasurements }) =>
      !exerciseMeasurements?.includes('WEIGHT') &&
      (exerciseCode === entry.exerciseCode ||
        (PULL_UPS.test(exerciseCode) && PULL_UPS.test(entry.exerciseCode ?? ''))),
  );
  if (!isMeant || !(best > 0)) return entry;
  const most = Math.max(1, Math.round(SHARE * best));
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) =>
      Number(findMeasurement(set, 'REPS')?.measurementPlaceholder) > most
        ? withTarget(set, 'REPS', most)
        : set,
    ),
  };
}
