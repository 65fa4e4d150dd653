import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { defaultIncrementForExercise } from '@corvanta/shared/src/training/progression/defaultIncrement';
import {
  getResolvedWorkoutExerciseCode,
  workoutExerciseDisplayName,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useKnownExercise } from '#/hooks/records/useKnownExercise';
import { useAuth } from '#/lib/session/useAuth';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/**
 * By how many kilograms an entry's exercise gets heavier at a time: as the person settled it, else as its equipment
 * allows.
 */
export function useLoadIncrement(entry: WorkoutDataEntry): number {
  const exerciseCode = getResolvedWorkoutExerciseCode(entry);
  const known = useKnownExercise(exerciseCode);
  const { measurementSystem } = useAuth();
  const { incrementOverridesKg, incrementKg } = useWorkoutProgressionAccount().account;
  const exercise = known ?? {
    exerciseCode: exerciseCode ?? '',
    exerciseName: workoutExerciseDisplayName(entry, ''),
  };
  return defaultIncrementForExercise(exercise, measurementSystem, {
    incrementOverridesKg,
    accountIncrementKg: incrementKg,
  }).incrementKg;
}
