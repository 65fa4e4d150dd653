import type { PersonalBestData } from '@corvanta/shared/src/training/exercises/personalBests';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useState } from 'react';
import { observeLocalExercisePersonalBests } from './observeLocalExercisePersonalBests';

type Code = string | null | undefined;

/** The person's records in an exercise, while the screen is open. */
export function useLocalExerciseUserData(exerciseCode: Code, { enabled = true } = {}) {
  const code = enabled ? normalizeCode(exerciseCode) : '';
  const [held, setHeld] = useState<{ code: string; records: PersonalBestData | null }>();

  useEffect(() => {
    if (!code) return undefined;
    return observeLocalExercisePersonalBests(code).subscribe(
      (records) => setHeld({ code, records }),
      (error) => {
        console.error('Failed to load exercise personal bests', error);
        setHeld({ code, records: null });
      },
    );
  }, [code]);

  // An answer about another exercise must never show.
  const answer = code && held?.code === code ? held : undefined;
  return { personalBestData: answer?.records ?? null, isLoading: Boolean(code) && !answer };
}
