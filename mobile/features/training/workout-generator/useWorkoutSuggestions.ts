/*
 * Supplies the suggestions for the screen, beginning with fixed ones and replacing them once
 * followSuggestions reports. That module is loaded in an idle moment, so neither its code nor its
 * database query holds up the first drawing.
 */
import {
  FALLBACK_SUGGESTIONS,
  type WorkoutSuggestion,
} from '@corvanta/shared/src/training/generation/suggestions/workoutSuggestions';
import { useEffect, useState } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Workouts worth doing next. They follow what is logged. */
export function useWorkoutSuggestions(): readonly WorkoutSuggestion[] {
  const [suggestions, setSuggestions] = useState(FALLBACK_SUGGESTIONS);
  useEffect(() => {
    let stop: (() => void) | null = null;
    // Covers an unmount during the import. stop is still null then, so the cleanup could not end a
    // subscription that began afterwards.
    let isWanted = true;
    const follow = async () => {
      const { followSuggestions } = await import('./suggestions/followSuggestions');
      if (isWanted) stop = followSuggestions(setSuggestions);
    };
    const task = scheduleIdleTask(() => void follow().catch(reportUnexpected));
    return () => {
      isWanted = false;
      task.cancel();
      stop?.();
    };
  }, []);
  return suggestions;
}
