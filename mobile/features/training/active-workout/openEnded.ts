import { isAccompanyingMeasurement } from '@corvanta/shared/src/training/measurements/enteredValue';
import { isEmptyValue } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';

/** Keys of exercises that were added with values to reach, but without a number of sets. */
const addedOpenEnded = new Set<string>();

export const leaveOpenEnded = (entryKey: string) => void addedOpenEnded.add(entryKey);

/** Nobody planned how many sets it takes: when all are done, another may well follow. */
export const isOpenEnded = (entry: WorkoutDataEntry) =>
  addedOpenEnded.has(getWorkoutEntryKey(entry)) || isUnplanned(entry);

/** Later sets are planned after the first, so that one tells. */
function isUnplanned({ exerciseData: [first] = [] }: WorkoutDataEntry): boolean {
  const values = (first?.setMeasurements ?? []).filter(
    (one) => !isAccompanyingMeasurement(one.measurementCode),
  );
  return values.length > 0 && values.every((one) => isEmptyValue(one.measurementPlaceholder));
}
