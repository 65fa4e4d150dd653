import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { database } from '../database';
import { where } from '../record/clauses';
import { clearTablePermanently } from '../rowFunctions';
import { exerciseRows, parseExercise, toExerciseCodes } from './exerciseRow';

type Code = string | null | undefined;

/** Exercises by their code. Those that the device doesn't have or can't read are missing from the answer. */
export async function getExercisesByCodes(codes: readonly Code[]): Promise<Map<string, Exercise>> {
  const rows = await fetchPayloads(toExerciseCodes(codes));
  return new Map(
    rows.flatMap((row) => {
      const exercise = parseExercise(row);
      return exercise ? [[row.exercise_code, exercise]] : [];
    }),
  );
}

/** The whole catalogue, for what is worked out from all of it. */
export const getAllExercises = async (): Promise<Exercise[]> =>
  (await database.fetchRaw<{ payload: string }>('SELECT payload FROM exercises')).flatMap(
    (row) => parseExercise(row) ?? [],
  );

export async function getExerciseByCode(code: Code): Promise<Exercise | undefined> {
  const exercises = await getExercisesByCodes([code]);
  return exercises.get(normalizeCode(code));
}

async function fetchPayloads(codes: readonly string[]) {
  if (codes.length === 0) return [];
  return database.fetchRaw<{ exercise_code: string; payload: string }>(
    'SELECT exercise_code, payload FROM exercises WHERE exercise_code IN (SELECT value FROM json_each(?))',
    [JSON.stringify(codes)],
  );
}

/** The codes of exercises that can replace this one, then of similar ones. */
export const getCachedRelatedCodes = (
  exercise: Pick<Exercise, 'recommendedExerciseCodes' | 'relatedExerciseCodes'>,
): string[] =>
  toExerciseCodes([...(exercise.recommendedExerciseCodes ?? []), ...(exercise.relatedExerciseCodes ?? [])]);

/** All names by which the search finds these exercises, by code. */
export const readSearchNames = async (codes: readonly string[]): Promise<Map<string, string>> =>
  new Map(
    (await exerciseRows.query(where('exercise_code', 'in', toExerciseCodes(codes))).fetch()).map(
      ({ exerciseCode, searchNames }) => [exerciseCode, searchNames],
    ),
  );

export const countExercises = () => exerciseRows.query().fetchCount();

export async function deleteExercisesByCodes(codes: readonly string[]): Promise<number> {
  const wanted = toExerciseCodes(codes);
  if (wanted.length === 0) return 0;
  const found = () => exerciseRows.query(where('exercise_code', 'in', wanted));
  if ((await found().fetchCount()) === 0) return 0;
  return database.write(async () => {
    const rows = await found().fetch();
    await database.batch(rows.map((row) => row.prepareDestroyPermanently()));
    return rows.length;
  });
}

export const clearLocalExercises = () => clearTablePermanently('exercises');
