import { hasMeaningfulMeasurementValue } from '../../measurements/enteredValue.ts';
import { isEmptyValue } from '../../measurements/measurementValue.ts';
import { isScoredMeasurement } from '../sets/setScore.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../Workout.ts';
import { nameEntries, nameSets, orderEntries } from '../workoutEntries.ts';
import { isCallout, isPendingSync } from '../workoutDataTypes.ts';

/** Any set is done, or any value typed. */
export const workoutHasLoggedProgress = (workout: Workout | null | undefined) =>
  (workout?.workoutData ?? []).some(({ exerciseData = [] }) => exerciseData.some(hasProgress));

export const hasProgress = ({ setCompleted, setMeasurements = [] }: ExerciseSet) =>
  setCompleted === true || setMeasurements.some(({ measurementValue }) => isLogged(measurementValue));

/** Whether sets are done in a workout that aren't in another version of it. */
export function hasMoreDone(workout: Workout, than: Workout): boolean {
  const known = new Set(doneSetsOf(than));
  return doneSetsOf(workout).some((name) => !known.has(name));
}

const doneSetsOf = ({ workoutData = [] }: Workout) =>
  nameEntries(orderEntries(workoutData)).flatMap(({ entryKey, exerciseData = [] }) =>
    nameSets(exerciseData).flatMap(({ setKey, setCompleted }) =>
      setCompleted ? `${entryKey}:${setKey}` : [],
    ),
  );

const isLogged = (value: MeasurementValue | undefined) =>
  typeof value === 'number' ? Number.isFinite(value) : !isEmptyValue(value);

/** Whether the sets have results that are worth showing the next time. A rest alone isn't. */
export const hasRecordedExerciseSets = (sets: readonly ExerciseSet[] | null | undefined) =>
  (sets ?? []).some(({ setMeasurements = [] }) =>
    setMeasurements.some(
      ({ measurementCode, measurementValue }) =>
        isScoredMeasurement(measurementCode) &&
        hasMeaningfulMeasurementValue(measurementValue, measurementCode),
    ),
  );

/** Something in it can be done and ticked: an exercise or a video, not only notes and placeholders. */
export const hasLoggableWorkoutContent = (entries: readonly WorkoutDataEntry[] | null | undefined) =>
  (entries ?? []).some((entry) => !isCallout(entry) && !isPendingSync(entry));
