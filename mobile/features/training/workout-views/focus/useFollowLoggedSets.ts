import { useEffect } from 'react';
import {
  effortQuestionStore,
  getActiveEntries,
  lastCompletionStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { focusEntry } from '#/features/training/active-workout/workoutActions';
import { useAmountKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { followingEntryKey, nextEntryKey } from '../nextSet';

/** The tick is seen before its exercise makes room for the next. */
const LINGER_MS = 700;

/**
 * Moves on by itself: within a superset after each set, otherwise when an exercise is done and its effort was
 * entered.
 */
export function useFollowLoggedSets({ waitsForEffort = true } = {}) {
  const completion = useExternalStore(lastCompletionStore);
  const question = useExternalStore(effortQuestionStore);
  // An open question about another exercise doesn't delay this.
  const isAsked = waitsForEffort && question !== null && question.entryKey === completion?.entryKey;
  const keyboard = useAmountKeyboard();
  useEffect(() => {
    if (!completion || isAsked || Date.now() - completion.atMs > 60_000) return;
    let timer: ReturnType<typeof setTimeout>;
    const follow = () => {
      stop?.();
      // A skipped exercise isn't offered again because of an added set.
      const findNext = completion.setNumber === 'last' ? nextEntryKey : followingEntryKey;
      const next = findNext(getActiveEntries(), completion.entryKey);
      if (next) focusEntry(next);
    };
    // While the person types, nothing moves until the keyboard has closed.
    const wait = () => {
      clearTimeout(timer);
      if (!keyboard?.request.getSnapshot()) timer = setTimeout(follow, LINGER_MS);
    };
    const stop = keyboard?.request.subscribe(wait);
    wait();
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, [completion, isAsked, keyboard]);
}
