/*
 * Observes the favourite codes and offers them as a set.
 */
import { useMemo } from 'react';
import { observeFavoriteExerciseCodes } from '#/db/exercises/exerciseUserData';
import { useLive } from '#/hooks/useLive';

/**
 * Shared, so the result stays the same object until codes arrive.
 */
const NONE: ReadonlySet<string> = new Set();

/** The person's favourites, kept up to date. */
export function useFavoriteCodes(): ReadonlySet<string> {
  const live = useMemo(() => observeFavoriteExerciseCodes().map((codes) => new Set(codes)), []);
  return useLive(live).value ?? NONE;
}
