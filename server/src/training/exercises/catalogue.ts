import { readFileSync } from 'node:fs';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { CONTENT_FOLDER } from '../../api/content/content.ts';

let catalogue: ReadonlyMap<string, Exercise> | undefined;

/** The public exercises by their codes, the most common first. */
export const getCatalogue = () => (catalogue ??= readCatalogue());

function readCatalogue(): ReadonlyMap<string, Exercise> {
  const exercises = JSON.parse(readFileSync(`${CONTENT_FOLDER}/exercises.json`, 'utf8')) as Exercise[];
  return new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
}
