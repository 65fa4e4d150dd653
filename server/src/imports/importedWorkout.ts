import { createExerciseCatalogSearch } from '@corvanta/shared/src/exercises/search/createExerciseCatalogSearch';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/search/searchWords';
import type { CanonicalProgram, ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { fitToExercise } from '@corvanta/shared/src/program-import/fitToExercise';
import { toStoredProgram } from '@corvanta/shared/src/program-import/toStoredProgram';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { readShare } from '@corvanta/shared/src/progression/trainingMaxShares';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { toEntries } from '../programs/programPayload.ts';
import { Refusal } from '../refusal.ts';
import type { IsExercise, Reading } from './Reading.ts';

/** Right most often, and so the one that counts where nobody is asked. */
export const USUAL_READING: Omit<Reading, 'weightUnit'> = {
  pick: (low) => low,
  swapsManySets: true,
  offersChoice: true,
};

/** Tells exercises from other words. */
export function createNameCheck(exercises: readonly Exercise[]): IsExercise {
  const names = new Set(
    exercises
      .flatMap((one) => [one, ...(one.exerciseTranslations ?? [])])
      .map(({ exerciseName }) => normalizeExerciseNameCanonical(exerciseName)),
  );
  return (name) => names.has(normalizeExerciseNameCanonical(name));
}

const listDays = ({ programWeeks }: CanonicalProgram) =>
  programWeeks.flatMap((week) => week.workoutProgramDays ?? []);
export const listTrainingDays = (program: CanonicalProgram) =>
  listDays(program).filter(({ workoutData }) => workoutData?.length);

export function requireExercises(program: CanonicalProgram | undefined): CanonicalProgram {
  if (program && listTrainingDays(program).length > 0) return program;
  throw new Refusal(422, 'No exercises were found in this.', 'no_exercises');
}

/** The first day of a plan as a workout of its own. */
export function toImportedWorkout(
  plan: CanonicalProgram,
  exercises: readonly Exercise[],
): Pick<Workout, 'workoutTitle' | 'workoutDescription' | 'workoutData'> {
  const program = toStoredProgram(plan);
  const search = createExerciseCatalogSearch(exercises);
  const [day] = listDays(program);
  return {
    workoutTitle: program.programTitle || day?.workoutTitle || 'Imported Workout',
    workoutDescription: day?.workoutDescription ?? program.programDescription,
    workoutData: toEntries((day?.workoutData ?? []).map((entry) => toFound(withSharesNoted(entry), search))),
  };
}

/** Training maxes belong to programs, so a single workout can only mention its percentages. */
function withSharesNoted(entry: ImportedEntry): ImportedEntry {
  const shares = new Set<string>();
  const exerciseData = (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      const value = one.measurementValue;
      if (typeof value !== 'string' || readShare(value) === null) return one;
      shares.add(value);
      return { ...one, measurementValue: null };
    }),
  }));
  const exerciseNotes = [[...shares].join(', '), entry.exerciseNotes].filter(Boolean).join('. ');
  return shares.size > 0 ? { ...entry, exerciseData, exerciseNotes } : entry;
}

/** The closest exercise, or a note for what isn't in the catalogue. */
function toFound(
  entry: ImportedEntry,
  search: (name: string, limit: number) => Exercise[],
): ImportedEntry | WorkoutDataEntry {
  const name = entry.choiceOptions?.[0]?.name ?? entry.exerciseName ?? '';
  const [found] = search(name, 1);
  if (found) {
    const { exerciseCode, exerciseName, exerciseMeasurements } = found;
    return fitToExercise({ ...entry, exerciseCode, exerciseName }, exerciseMeasurements ?? []);
  }
  return {
    workoutDataType: 'Callout',
    exerciseCode: `_CALLOUT_${entry.exerciseOrder}`,
    exerciseOrder: entry.exerciseOrder,
    exerciseName: name,
    ...(entry.exerciseNotes && { exerciseNotes: entry.exerciseNotes }),
  };
}
