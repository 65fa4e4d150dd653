import { useCallback } from 'react';
import { startEmptyWorkout } from '#/features/training/active-workout/startEmptyWorkout';
import { useExercisePicker } from '#/features/training/active-workout/useExercisePicker';

/** Opens an empty workout and the exercise picker, because adding an exercise is always the first step. */
export function useEmptyWorkoutStart() {
  const openPicker = useExercisePicker();
  return useCallback(() => {
    void startEmptyWorkout();
    openPicker();
  }, [openPicker]);
}
