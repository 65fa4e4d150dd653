import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { getCatalogue } from './catalogue.ts';
import { MEDIA_FOLDER } from '../../api/content/content.ts';
import { digestOf } from '../../utils/digestOf.ts';

let known: ReadonlyMap<string, Exercise> | undefined;

/** The exercise that a picture shows. This server can't see: it knows the catalogue's own pictures, and no others. */
export function recognizePicture(bytes: Uint8Array): Exercise | undefined {
  known ??= readPictures();
  return known.get(digestOf(bytes));
}

/** Exercises that look alike share a picture, which then stands for the most common of them. */
function readPictures() {
  const exercises = new Map<string, Exercise>();
  for (const exercise of getCatalogue().values()) {
    for (const folder of ['exercises', 'exercises/dark']) {
      const file = join(MEDIA_FOLDER, folder, `${exercise.exerciseCode}.webp`);
      const digest = existsSync(file) && digestOf(readFileSync(file));
      if (digest && !exercises.has(digest)) exercises.set(digest, exercise);
    }
  }
  return exercises;
}
