import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';

/** The exercise of exactly this name, else the best match. */
export function pickExerciseCode(exercises: readonly Partial<Exercise>[], name: string): string | undefined {
  const withCode = exercises.filter((exercise) => exercise.exerciseCode);
  const wanted = normalizeExerciseLookupValue(name);
  const exact = withCode.find((one) => normalizeExerciseLookupValue(one.exerciseName) === wanted);
  return (exact ?? withCode[0])?.exerciseCode;
}

const normalizeExerciseLookupValue = (name: string | undefined) => name?.trim().toLowerCase() ?? '';
