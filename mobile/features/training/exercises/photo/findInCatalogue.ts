import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { matchesPhotoName } from '@corvanta/shared/src/exercises/photoMatches';
import { queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import type { PhotoFinding } from './photoFinding';

/** What the device knows of the exercises that a photo shows: those that were offered, then those of its names. */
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
