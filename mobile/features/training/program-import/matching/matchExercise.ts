import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { createExerciseMatcher } from '@corvanta/shared/src/program-import/createExerciseMatcher';
import type { ExerciseMatchChoice } from '@corvanta/shared/src/program-import/exerciseMatches';
import { getExerciseNameSearch } from '#/db/exercises/exerciseNameSearch';
import { getExerciseByCode } from '#/db/exercises/localExercises';

/** The exercise on the device that a plan means by a name. */
export async function matchExercise(name: string) {
  const found = createExerciseMatcher(await getExerciseNameSearch(false))(name);
  const exercise = found && (await getExerciseByCode(found.row.id));
  return { match: exercise ? toMatchChoice(exercise) : null, confidence: found?.confidence ?? 0 };
}

export const toMatchChoice = (exercise: ExerciseListItem): ExerciseMatchChoice => ({
  exerciseCode: exercise.exerciseCode ?? '',
  exerciseName: exercise.exerciseName ?? '',
  exerciseThumbnailUrl: null,
  publishStatusCode: exercise.publishStatusCode ?? null,
  creatorProfileId: null,
  exerciseMeasurements: exercise.exerciseMeasurements ? [...exercise.exerciseMeasurements] : null,
});
