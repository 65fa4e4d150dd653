import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type {
  ImportedExercise,
  ImportedSet,
  ImportedWorkout,
} from '@corvanta/shared/src/training/workout-import/FinalWorkoutImport';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

const LONGEST_SECONDS = 24 * 60 * 60;

type FindExercise = (exerciseCode: string) => Exercise | undefined;

/** Which field of an imported set holds a measurement. */
const FIELDS: Partial<Record<string, keyof ImportedSet>> = {
  WEIGHT: 'weightKg',
  BODYWEIGHT_PLUS_WEIGHT: 'weightKg',
  BODYWEIGHT_MINUS_ASSISTANCE: 'weightKg',
  REPS: 'reps',
  DURATION: 'duration',
  HOLD_DURATION: 'duration',
  DISTANCE: 'distanceKm',
};

/** Others are called as they are without a weight. */
const WEIGHTED: Partial<Record<string, string>> = { 'CHEST.DIP': 'WEIGHTED.DIP' };

/** A workout of another app as a finished log. It is old news, so no feed shows it. */
export function toImportedLog(
  workoutId: string,
  { activityDate, activityName, activityDescription, activityDuration, exercises }: ImportedWorkout,
  findExercise: FindExercise,
): Workout {
  const startedMs = Date.parse(activityDate);
  const duration = clamp(activityDuration ?? 0, 0, LONGEST_SECONDS);
  const startedAt = new Date(startedMs).toISOString();
  const endedAt = new Date(startedMs + duration * 1000).toISOString();
  return {
    workoutId,
    workoutType: 'Log',
    workoutTitle: activityName?.trim() || null,
    workoutDescription: activityDescription?.trim() || null,
    workoutLogStartedAt: startedAt,
    workoutLogEndedAt: endedAt,
    workoutLogDuration: duration,
    showInFeed: false,
    workoutData: exercises.map((exercise, index) => toEntry(exercise, index, findExercise)),
    createdAt: startedAt,
    updatedAt: endedAt,
  };
}

const takesWeight = ({ exerciseMeasurements }: Exercise) =>
  !exerciseMeasurements?.length || exerciseMeasurements.some((code) => FIELDS[code] === 'weightKg');

function toEntry(
  { exerciseCode, exerciseNotes, sets }: ImportedExercise,
  exerciseOrder: number,
  findExercise: FindExercise,
): WorkoutDataEntry {
  const plain = findExercise(exerciseCode);
  const hasWeight = sets.some(({ weightKg }) => (weightKg ?? 0) > 0);
  // "Pull-up, 20 kg" is an exercise of its own here.
  const weighted =
    plain && hasWeight && !takesWeight(plain)
      ? findExercise(WEIGHTED[exerciseCode] ?? `WEIGHTED.${exerciseCode}`)
      : undefined;
  const exercise = weighted ?? plain ?? { exerciseCode };
  const entry = createWorkoutData({ exercise, exerciseOrder });
  // Other apps write zeros into the columns that an exercise doesn't have.
  const codes = (entry.measurementTemplate ?? []).map(({ measurementCode }) => measurementCode);
  return {
    ...entry,
    ...(exerciseNotes?.trim() && { exerciseNotes: exerciseNotes.trim() }),
    exerciseData: sets.map((set, index) => toSet(set, index + 1, codes)),
  };
}

/** Some apps number sets through the whole workout, so they are numbered again. */
const toSet = (set: ImportedSet, setNumber: number, codes: readonly string[]): ExerciseSet => ({
  setNumber,
  ...(set.setType && { setType: set.setType }),
  setCompleted: true,
  setMeasurements: [
    ...codes.map((measurementCode) => {
      const field = FIELDS[measurementCode];
      return { measurementCode, measurementValue: (field && set[field]) ?? null };
    }),
    ...(set.rpe ? [{ measurementCode: 'RPE', measurementValue: set.rpe }] : []),
  ],
});
