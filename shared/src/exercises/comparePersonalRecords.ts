import { GYM_WEIGHT_CODES } from '../workout/measurementGroups.ts';
import { readNumber } from '../workout/measurementValue.ts';
import { estimateOneRepMax } from '../workout/oneRepMax.ts';
import { calculateSetScore } from '../workout/setScore.ts';
import type { ExerciseSet } from '../workout/Workout.ts';
import { isBetterValue, isRecordValue, type PersonalBestData, readSetLoadAndReps } from './personalBests.ts';
import { bestRepsAtOrAbove, REPS_AT_WEIGHT_MAX_REPS, type RepsAtWeight } from './repsAtWeight.ts';

/** Which records a set beats. */
export interface PersonalRecordResult {
  isPR: boolean;
  /** The measurements whose cells carry the badge. */
  prMeasurements: string[];
  prTypes: PersonalRecordType[];
  /** More repetitions than ever with this load or a heavier one. */
  repsAtWeight?: RepsAtWeight;
}

/** "reps" are the most ever, whatever the load; "value" is the best of any other measurement. */
export type PersonalRecordType = 'value' | 'reps' | 'repsAtWeight' | 'e1rm';

/** Kilograms: a load that is typed in pounds comes back from storage a few grams off, and is no record for that. */
const ROUNDING = 0.05;

/** Only what was done before can be beaten: the first session of an exercise sets no records. */
export function comparePersonalRecords(
  set: ExerciseSet,
  records: PersonalBestData | null,
): PersonalRecordResult {
  const codes = new Set<string>();
  const types = new Set<PersonalRecordType>();
  const load = readSetLoadAndReps(set);

  for (const { measurementCode: code, measurementValue } of set.setMeasurements ?? []) {
    // Many repetitions with little weight are no record: those with a load are compared at their weight.
    if (code === 'REPS' && load) continue;
    const value = readNumber(measurementValue);
    const best = readNumber(
      records?.personalBestMeasurements?.find((entry) => entry.measurementCode === code)?.personalBestValue,
    );
    if (best === null || !isRecordValue(code, value) || !isBetterValue(code, value, best)) continue;
    if (GYM_WEIGHT_CODES.has(code) && Math.abs(value - best) < ROUNDING) continue;
    codes.add(code);
    types.add(code === 'REPS' ? 'reps' : 'value');
  }

  const repsAtWeight = load && beatenRepsAtWeight(load, records);
  if (repsAtWeight) {
    codes.add('REPS');
    types.add('repsAtWeight');
  }
  const oneRepMax = load && estimateOneRepMax({ ...load, setCompleted: set.setCompleted });
  const bestOneRepMax = records?.estimatedOneRepMax?.value;
  if (load && oneRepMax && bestOneRepMax && oneRepMax > bestOneRepMax + ROUNDING) {
    codes.add(load.weightCode);
    types.add('e1rm');
  }
  return {
    isPR: types.size > 0,
    prMeasurements: [...codes],
    prTypes: [...types],
    ...(repsAtWeight && { repsAtWeight }),
  };
}

export const compareToPR = comparePersonalRecords;

function beatenRepsAtWeight({ weight, reps }: RepsAtWeight, records: PersonalBestData | null) {
  const best = bestRepsAtOrAbove(records?.bestRepsAtWeight, weight - ROUNDING);
  const counted = Math.min(reps, REPS_AT_WEIGHT_MAX_REPS);
  return best !== null && counted > best ? { weight, reps } : null;
}

/** Whether the set as a whole scores higher than the best one. */
export function isSetScorePR(
  set: ExerciseSet | null | undefined,
  records: PersonalBestData | null | undefined,
) {
  if (!set || !records?.personalBestSet) return false;
  return calculateSetScore(set) > calculateSetScore({ setMeasurements: records.personalBestSet }, 1);
}
