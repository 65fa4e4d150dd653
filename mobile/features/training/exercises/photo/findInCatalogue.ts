import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { matchesPhotoName } from '@corvanta/shared/src/training/exercises/photoMatches';
import { queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import type { PhotoFinding } from './photoFinding';

/**
 * Finds the exercises of a photo on the device: first those that were suggested directly, then those with matching
 * names.
 */
export async function findInCatalogue({ exercises, names }: PhotoFinding): Promise<ExerciseListItem[]> {
  const exerciseCodes = exercises.flatMap(({ exerciseCode }) => exerciseCode ?? []);
  const [offered, ...named] = await Promise.all([
    exerciseCodes.length > 0
      ? queryLocalExercises({ exerciseCodes, pageSize: exerciseCodes.length })
      : { items: [] },
    ...names.map(async (nameSearch) => {
      const { items } = await queryLocalExercises({ nameSearch });
      return items.filter(({ exerciseName }) => matchesPhotoName(exerciseName, nameSearch));
    }),
  ]);
  return [...offered.items, ...named.flat()];
}
