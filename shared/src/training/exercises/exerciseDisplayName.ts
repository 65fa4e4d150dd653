import { exerciseName, type Translate } from '../../localization/phrase.ts';

interface NamedExercise {
  exerciseCode?: string | null | undefined;
  exerciseName?: string | null | undefined;
}

/** How a screen calls an exercise. */
export function nameExercise(exercise: NamedExercise, t: Translate): string {
  const name = resolveExerciseDisplayName(exercise.exerciseName, exercise.exerciseCode, '');
  return name ? t(exerciseName(name)) : t('Exercise');
}

/** The name to show: not every record has one, and some repeat their code in its place. */
export function resolveExerciseDisplayName(
  name: string | null | undefined,
  code: string | null | undefined,
  fallback: string,
): string {
  const shown = name?.trim();
  return shown && !isExerciseCodeFallbackName(name, code) ? shown : fallback;
}

export function isExerciseCodeFallbackName(
  name: string | null | undefined,
  code: string | null | undefined,
): boolean {
  const shown = name?.trim();
  return Boolean(shown) && shown === code?.trim();
}
