import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useState } from 'react';
import { type ExerciseLastWorkout, getLocalExerciseLastWorkout } from '../workouts/exerciseLastWorkout';

/** What the person did in their last finished workout with this exercise. */
export function useLocalExerciseLastWorkout(
  exerciseCode: string | null | undefined,
  { enabled = true } = {},
) {
  const code = enabled ? normalizeCode(exerciseCode) : '';
  const [held, setHeld] = useState<{ code: string; lastWorkout: ExerciseLastWorkout | null }>();

  useEffect(() => {
    if (!code) return undefined;
    let isWanted = true;
    void getLocalExerciseLastWorkout(code)
      .catch(() => null)
      .then((lastWorkout) => isWanted && setHeld({ code, lastWorkout }));
    return () => {
      isWanted = false;
    };
  }, [code]);

  const answer = code && held?.code === code ? held : undefined;
  return { lastWorkout: answer?.lastWorkout ?? null, isLoading: Boolean(code) && !answer };
}
