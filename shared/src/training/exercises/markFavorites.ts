import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { Exercise } from './Exercise.ts';

/** The exercises with those marked that the person likes best. */
export function markFavorites(exercises: readonly Exercise[], favoriteCodes: readonly string[]): Exercise[] {
  const favorites = new Set(favoriteCodes.map(normalizeCode));
  return exercises.map((exercise) =>
    favorites.has(normalizeCode(exercise.exerciseCode)) ? { ...exercise, isFavorited: true } : exercise,
  );
}
