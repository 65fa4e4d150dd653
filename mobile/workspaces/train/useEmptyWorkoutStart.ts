import { useCallback } from 'react';
import { startEmptyWorkout } from '#/features/training/active-workout/startEmptyWorkout';
import { useExercisePicker } from '#/features/training/active-workout/useExercisePicker';

/** Opens a workout without exercises, and the picker with it: the first step is always the same. */
export function useEmptyWorkoutStart() {
  const openPicker = useExercisePicker();
  return useCallback(() => {
    void startEmptyWorkout();
    openPicker();
  }, [openPicker]);
}
