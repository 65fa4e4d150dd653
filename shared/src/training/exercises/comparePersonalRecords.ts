import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import { readNumber } from '../measurements/measurementValue.ts';
import { isWarmupSet } from '../workout/sets/isWarmupSet.ts';
import { estimateOneRepMax } from '../workout/sets/oneRepMax.ts';
import { calculateSetScore } from '../workout/sets/setScore.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import { isBetterValue, isRecordValue, type PersonalBestData, readSetLoadAndReps } from './personalBests.ts';
import { bestRepsAtOrAbove, REPS_AT_WEIGHT_MAX_REPS, type RepsAtWeight } from './repsAtWeight.ts';

/** Which records a set beats. */
export interface PersonalRecordResult {
  isPR: boolean;
  /** The measurements whose cells show the badge. */
  prMeasurements: string[];
  prTypes: PersonalRecordType[];
  /** More repetitions than ever with this load or a heavier one. */
  repsAtWeight?: RepsAtWeight;
}

/** "reps" are the most ever, whatever the load; "value" is the best of any other measurement. */
export type PersonalRecordType = 'value' | 'reps' | 'repsAtWeight' | 'e1rm';

/** One record that a set beats. */
export interface BeatenRecord {
  type: PersonalRecordType;
  measurementCode: string;
  /** In the stored unit. */
  newValue: number;
  previousValue: number;
  /** The load of a record of repetitions, in kilograms. */
  weight?: number;
}

/**
 * In kilograms. A weight that was typed in pounds comes back slightly different from storage, which must not count
 * as a record.
 */
const ROUNDING = 0.05;

/** Only what was done before can be beaten: the first session of an exercise sets no records. */
export function comparePersonalRecords(
  set: ExerciseSet,
  records: PersonalBestData | null,
): PersonalRecordResult {
  const beaten = listBeatenRecords(set, records);
  const repsAtWeight = beaten.find(({ type }) => type === 'repsAtWeight');
  return {
    isPR: beaten.length > 0,
    prMeasurements: [...new Set(beaten.map(({ measurementCode }) => measurementCode))],
    prTypes: [...new Set(beaten.map(({ type }) => type))],
    ...(repsAtWeight?.weight !== undefined && {
      repsAtWeight: { weight: repsAtWeight.weight, reps: repsAtWeight.newValue },
    }),
  };
}

export function listBeatenRecords(set: ExerciseSet, records: PersonalBestData | null): BeatenRecord[] {
  if (isWarmupSet(set)) return [];
  const beaten: BeatenRecord[] = [];
  const load = readSetLoadAndReps(set);

  for (const { measurementCode: code, measurementValue } of set.setMeasurements ?? []) {
    // Many repetitions with little weight are no record, so repetitions with a weight are compared at that weight.
    if (code === 'REPS' && load) continue;
    const value = readNumber(measurementValue);
    const best = readNumber(
      records?.personalBestMeasurements?.find((entry) => entry.measurementCode === code)?.personalBestValue,
    );
    if (best === null || !isRecordValue(code, value) || !isBetterValue(code, value, best)) continue;
    if (GYM_WEIGHT_CODES.has(code) && Math.abs(value - best) < ROUNDING) continue;
    const type = code === 'REPS' ? 'reps' : 'value';
    beaten.push({ type, measurementCode: code, newValue: value, previousValue: best });
  }
  if (!load) return beaten;

  const { weight, reps, weightCode } = load;
  const mostReps = bestRepsAtOrAbove(records?.bestRepsAtWeight, weight - ROUNDING);
  if (mostReps !== null && Math.min(reps, REPS_AT_WEIGHT_MAX_REPS) > mostReps) {
    const type = 'repsAtWeight';
    beaten.push({ type, measurementCode: 'REPS', newValue: reps, previousValue: mostReps, weight });
  }
  const oneRepMax = estimateOneRepMax({ ...load, setCompleted: set.setCompleted });
  const best = records?.estimatedOneRepMax?.value;
  if (oneRepMax && best && oneRepMax > best + ROUNDING) {
    beaten.push({ type: 'e1rm', measurementCode: weightCode, newValue: oneRepMax, previousValue: best });
  }
  return beaten;
}

/** Whether the set as a whole scores higher than the best one. */
export function isSetScorePR(
  set: ExerciseSet | null | undefined,
  records: PersonalBestData | null | undefined,
) {
  if (!set || !records?.personalBestSet) return false;
  return calculateSetScore(set) > calculateSetScore({ setMeasurements: records.personalBestSet }, 1);
}
