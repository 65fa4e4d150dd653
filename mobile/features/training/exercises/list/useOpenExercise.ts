import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { useCallback } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setExerciseDetailPreview } from '../exerciseDetailPreview';

/** Opens the page of an exercise from a list, with what the list knows of it. */
export function useOpenExercise() {
  const navigation = useRootStackNavigation();
  return useCallback(
    (exercise: ExerciseListItem) => {
      const { exerciseCode, exerciseName } = exercise;
      if (!exerciseCode) return;
      setExerciseDetailPreview(exercise);
      navigation.navigate('ExerciseDetail', { exerciseCode, ...(exerciseName && { exerciseName }) });
    },
    [navigation],
  );
}
