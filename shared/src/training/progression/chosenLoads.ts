import { findMeasurement, isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isSameEachTime } from '../workout/isAgainstClock.ts';
import { currentLoad } from './derivedLoads.ts';
import { DAY_MS } from './performanceModel.ts';
import { progressionAdditionalData } from './progressionEntry.ts';

/**
 * Marks an exercise whose loads were chosen for this workout, after the person's log and what else the workout has.
 * One that came without a load is planned as usual.
 */
export const withLoadsChosenNow = (entry: WorkoutDataEntry, nowMs: number): WorkoutDataEntry =>
  entry.exerciseData?.some(lacksLoad)
    ? entry
    : { ...entry, additionalData: { ...entry.additionalData, loadsChosenAtMs: nowMs } };

/**
 * Marks an exercise whose author wrote its loads. Until it was done, nothing heavier is planned, whatever was lifted
 * before.
 */
export const withLoadsWritten = (entry: WorkoutDataEntry, nowMs: number): WorkoutDataEntry =>
  entry.exerciseData?.some((set) => currentLoad(set) !== null)
    ? { ...entry, additionalData: { ...entry.additionalData, loadsWrittenAtMs: nowMs } }
    : entry;

function lacksLoad(set: ExerciseSet): boolean {
  const weight = findMeasurement(set, 'WEIGHT');
  return weight
    ? isEmptyValue(weight.measurementValue) && isEmptyValue(weight.measurementPlaceholder)
    : false;
}

/** The loads hold for that day. When the workout is done again later, they are planned anew, unless it is the same each time. */
export function areLoadsChosen(entry: WorkoutDataEntry, nowMs: number): boolean {
  if (isSameEachTime(entry) && !entry.exerciseData?.some(lacksLoad)) return true;
  const { loadsChosenAtMs } = progressionAdditionalData(entry);
  return loadsChosenAtMs !== undefined && nowMs - loadsChosenAtMs < DAY_MS;
}
