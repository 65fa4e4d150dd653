import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { useEffect, useMemo, useState } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';
import { findRelatedExercises } from '../list/relatedExercises';
import { useExercisePrediction } from './useExercisePrediction';

export interface Suggestions {
  title: Phrase;
  exercises: readonly ExerciseListItem[];
  isLoading: boolean;
}

const SIMILAR = phrase('Similar');
const OFTEN_NEXT = phrase('Often next');
const NO_CODES: readonly string[] = [];
const NONE: readonly ExerciseListItem[] = [];
const MOST_PREDICTED = 3;
const MOST_SIMILAR = 6;

/** What is likely wanted: something like the exercise to replace, or what usually follows the last one. */
export function useSuggestions({
  replacingExerciseCode,
  lastExerciseCode,
  currentExerciseCodes = NO_CODES,
}: ExercisePickerRequest): Suggestions {
  const userId = useAuth().authData?.userInfo.userId ?? '';
  const { predictions, loading } = useExercisePrediction(
    replacingExerciseCode ? null : lastExerciseCode,
    currentExerciseCodes,
    userId,
  );
  const similar = useSimilar(replacingExerciseCode);
  const likelyNext = useMemo(() => predictions.slice(0, MOST_PREDICTED), [predictions]);
  return replacingExerciseCode
    ? { title: SIMILAR, exercises: similar ?? NONE, isLoading: similar === null }
    : { title: OFTEN_NEXT, exercises: likelyNext, isLoading: loading };
}

/** Null until they have been read. */
function useSimilar(exerciseCode: string | undefined): readonly ExerciseListItem[] | null {
  const [similar, setSimilar] = useState<readonly ExerciseListItem[] | null>(null);
  useEffect(() => {
    if (!exerciseCode) return;
    let isWanted = true;
    findRelatedExercises({ exerciseCode }).then(
      (found) => isWanted && setSimilar(found.slice(0, MOST_SIMILAR)),
      () => isWanted && setSimilar(NONE), // everything else is still there
    );
    return () => {
      isWanted = false;
    };
  }, [exerciseCode]);
  return similar;
}
