import { isEmptyValue } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { orderEntries } from '@corvanta/shared/src/training/workout/workoutEntries';

/**
 * A workout that was imported before, with the exercises that nobody had found a match for then. What the person has
 * changed since stays: an exercise may have got another name, and is known by its sets. Null when nothing is missing.
 */
export function addMissingExercises(stored: Workout, imported: Workout): Workout | null {
  const { workoutData: sent = [] } = imported;
  const known = orderEntries(stored.workoutData ?? []);
  const renamed = known.filter((entry) => !sent.some((one) => exerciseCodeOf(one) === exerciseCodeOf(entry)));
  const left = renamed.map(setsOf);
  const missing = sent.filter((entry) => {
    if (known.some((one) => exerciseCodeOf(one) === exerciseCodeOf(entry))) return false;
    const place = left.indexOf(setsOf(entry));
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
  return missing.length > 0 ? { ...stored, workoutData: settleEntries([...known, ...missing]) } : null;
}

/** The values without their columns, since another exercise may measure its weight otherwise. */
export const setsOf = ({ exerciseData = [] }: WorkoutDataEntry) =>
  JSON.stringify(
    exerciseData.map(({ setMeasurements = [] }) =>
      setMeasurements
        .map(({ measurementValue }) => (isEmptyValue(measurementValue) ? 0 : Number(measurementValue)))
        .filter((value) => value !== 0)
        .toSorted((a, b) => a - b),
    ),
  );
