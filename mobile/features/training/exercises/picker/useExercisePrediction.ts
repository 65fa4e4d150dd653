import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useMemo, useState } from 'react';
import { optional } from '#/db/optional';
import { toCode } from './picks';

interface Fetched {
  /** The question that was answered last. */
  question: string | null;
  predictions: readonly ExerciseListItem[];
}

const NONE: readonly ExerciseListItem[] = [];

/** What usually follows an exercise, for this person, without what is to be left out. */
export function useExercisePrediction(
  exerciseCode: string | null | undefined,
  excludedCodes: readonly string[],
  userId: string,
) {
  const question = exerciseCode ? `${userId} ${exerciseCode}` : null;
  const [fetched, setFetched] = useState<Fetched>({ question: null, predictions: NONE });

  useEffect(() => {
    if (!question || !exerciseCode) return;
    let isWanted = true;
    const answer = (predictions: readonly ExerciseListItem[]) => {
      if (isWanted) setFetched({ question, predictions });
    };
    optional.getExercisePrediction(userId, exerciseCode).then(answer, () => answer(NONE));
    return () => {
      isWanted = false;
    };
  }, [exerciseCode, question, userId]);

  const known = question ? fetched.predictions : NONE;
  const excluded = excludedCodes.join(' ');
  const predictions = useMemo(() => {
    const codes = new Set(excluded.split(' ').map(normalizeCode));
    return known.filter((exercise) => toCode(exercise) && !codes.has(toCode(exercise)));
  }, [excluded, known]);
  return { predictions, loading: question !== null && fetched.question !== question };
}
