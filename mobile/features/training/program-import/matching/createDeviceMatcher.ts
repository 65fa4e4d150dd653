import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { createExerciseMatcher } from '@corvanta/shared/src/training/program-import/createExerciseMatcher';
import type { ExerciseMatchChoice } from '@corvanta/shared/src/training/program-import/exerciseMatches';
import { getExerciseNameSearch } from '#/db/exercises/exerciseNameSearch';
import { getExerciseByCode } from '#/db/exercises/localExercises';

/** Finds the exercises on the device that a plan means by its names. Make one for each run. */
export async function createDeviceMatcher() {
  const match = createExerciseMatcher(await getExerciseNameSearch(false));
  return async (name: string) => {
    const found = match(name);
    const exercise = found && (await getExerciseByCode(found.row.id));
    return { match: exercise ? toMatchChoice(exercise) : null, confidence: found?.confidence ?? 0 };
  };
}

export const toMatchChoice = (exercise: ExerciseListItem): ExerciseMatchChoice => ({
  exerciseCode: exercise.exerciseCode ?? '',
  exerciseName: exercise.exerciseName ?? '',
  exerciseThumbnailUrl: null,
  publishStatusCode: exercise.publishStatusCode ?? null,
  creatorProfileId: null,
  exerciseMeasurements: exercise.exerciseMeasurements ? [...exercise.exerciseMeasurements] : null,
});
