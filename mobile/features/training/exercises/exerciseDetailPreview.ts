import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';

type DetailPreview = ExerciseListItem;

let preview: DetailPreview | null = null;

/** Passes what a list knows of an exercise to its page, which shows that until it has read the rest. */
export function setExerciseDetailPreview(exercise: DetailPreview | null) {
  preview = exercise;
}

export function readExerciseDetailPreview(exerciseCode: string): DetailPreview | null {
  const code = normalizeCode(exerciseCode);
  return code && code === normalizeCode(preview?.exerciseCode) ? preview : null;
}
