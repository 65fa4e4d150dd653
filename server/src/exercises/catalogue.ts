import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';

/** Written at set-up from the tables in content/. */
export const CONTENT_FOLDER = fileURLToPath(new URL('../../../.build/content', import.meta.url));

let catalogue: ReadonlyMap<string, Exercise> | undefined;

/** The public exercises by their codes, the most common first. */
export const getCatalogue = () => (catalogue ??= readCatalogue());

function readCatalogue(): ReadonlyMap<string, Exercise> {
  const exercises = JSON.parse(readFileSync(`${CONTENT_FOLDER}/exercises.json`, 'utf8')) as Exercise[];
  return new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
}
