import { useCallback } from 'react';
import { startEmptyWorkout } from '#/features/training/active-workout/startEmptyWorkout';
import { useExercisePicker } from '#/features/training/active-workout/useExercisePicker';
import { whenWorkoutKnown } from '#/features/training/active-workout/whenWorkoutKnown';

/** Opens an empty workout and the exercise picker, because adding an exercise is always the first step. */
export function useEmptyWorkoutStart() {
  const openPicker = useExercisePicker();
  return useCallback(() => {
    void startUnlessOpen();
    openPicker();
  }, [openPicker]);
}

/** Right after the start, one from another device may still turn up. What is picked goes into that one then. */
async function startUnlessOpen() {
  if ((await whenWorkoutKnown()) === 'none') await startEmptyWorkout();
}
