import { useEffect } from 'react';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/**
 * Browsers fetch a screen's code when it is first opened. Whoever trains in a basement must be able to add an exercise
 * and to read about it all the same.
 */
export function useWarmExerciseScreens(isDue = true) {
  useEffect(
    () => (isDue ? scheduleIdleTask(() => void fetchScreens().catch(() => {}), 1000).cancel : undefined),
    [isDue],
  );
}

const fetchScreens = () => Promise.all([import('./ExercisePickerScreen'), import('./ExerciseDetailScreen')]);
