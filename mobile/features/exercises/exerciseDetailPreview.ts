import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';

type DetailPreview = ExerciseListItem;

let preview: DetailPreview | null = null;

/** What the opening screen knows of an exercise: its own screen shows that until it has read the rest. */
export function setExerciseDetailPreview(exercise: DetailPreview | null) {
  preview = exercise;
}

export function readExerciseDetailPreview(exerciseCode: string): DetailPreview | null {
  const code = toCode(exerciseCode);
  return code && code === toCode(preview?.exerciseCode) ? preview : null;
}

const toCode = (code = '') => code.trim().toUpperCase();
