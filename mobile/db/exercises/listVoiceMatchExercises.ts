import { getT } from '#/lib/localization/chosenLanguage';
import { exerciseName } from '@corvanta/shared/src/localization/phrase';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { database } from '../database';
import { BROWSABLE } from './exerciseConditions';

/** What a spoken name is compared with. */
export interface VoiceMatchExercise {
  exerciseCode: string;
  exerciseName: string;
  popularityRating: number;
  alternateNames?: string[];
}

/** Every browsable exercise, the most popular first. */
export async function listVoiceMatchExercises(): Promise<VoiceMatchExercise[]> {
  const rows = await database.fetchRaw<{
    exercise_code: string;
    exercise_name: string;
    popularity_rating: number;
    search_names: string;
  }>(
    `SELECT id, exercise_code, exercise_name, popularity_rating, search_names FROM exercises
     WHERE ${BROWSABLE.sql} ORDER BY popularity_rating DESC`,
    BROWSABLE.args,
  );
  const t = getT();
  return rows
    .filter((row) => row.exercise_code && row.exercise_name)
    .map((row) => {
      const name = normalizeName(row.exercise_name);
      const shown = normalizeName(t(exerciseName(row.exercise_name)));
      const alternateNames = [...new Set([...row.search_names.split(';'), shown])].filter(
        (other) => other && other !== name,
      );
      return {
        exerciseCode: row.exercise_code,
        exerciseName: row.exercise_name,
        popularityRating: row.popularity_rating,
        ...(alternateNames.length > 0 && { alternateNames }),
      };
    });
}
