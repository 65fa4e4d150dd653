import { emptyMeasurement } from '../measurements/measurementSchema.ts';
import type { ExerciseGroupType, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

/** What an entry takes over from the catalogue's record of its exercise. */
export interface CatalogueExercise {
  exerciseCode: string;
  exerciseName?: string | null;
  exerciseTypeCode?: string | null;
  exerciseMeasurements?: readonly string[] | null;
  creatorProfileId?: string | null;
}

export interface NewEntry {
  exercise: CatalogueExercise;
  exerciseOrder?: number | undefined;
  exerciseGroupType?: ExerciseGroupType | null | undefined;
  exerciseGroupId?: number | null | undefined;
  exerciseGroupName?: string | null | undefined;
}

/** Used for exercises without columns in their record, because most are done with weights. */
const DEFAULT_COLUMNS = ['WEIGHT', 'REPS'];

/** A new entry for an exercise, with one empty set. */
export function createWorkoutData({
  exercise,
  exerciseOrder = 0,
  exerciseGroupType = null,
  exerciseGroupId = null,
  exerciseGroupName = null,
}: NewEntry): WorkoutDataEntry {
  const { exerciseCode, exerciseName, exerciseTypeCode, exerciseMeasurements, creatorProfileId } = exercise;
  const codes = exerciseMeasurements?.length ? [...new Set(exerciseMeasurements)] : DEFAULT_COLUMNS;
  return {
    exerciseCode,
    ...(exerciseName && { exerciseName }),
    ...(exerciseTypeCode && { exerciseTypeCode }),
    ...(creatorProfileId && { creatorProfileId }),
    exerciseOrder,
    exerciseGroupType,
    exerciseGroupId,
    exerciseGroupName,
    measurementTemplate: codes.map(emptyMeasurement),
    exerciseData: [{ setNumber: 1, setCompleted: false, setMeasurements: codes.map(emptyMeasurement) }],
  };
}

/** The entries to append for picked exercises, in the order of picking. */
export function createWorkoutDataFromExercises(
  exercises: readonly CatalogueExercise[],
  currentEntries: readonly WorkoutDataEntry[],
): WorkoutDataEntry[] {
  const firstOrder = Math.max(-1, ...currentEntries.map((entry) => entry.exerciseOrder ?? -1)) + 1;
  return exercises.map((exercise, index) =>
    createWorkoutData({ exercise, exerciseOrder: firstOrder + index }),
  );
}
