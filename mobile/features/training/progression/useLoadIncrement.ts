import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { defaultIncrementForExercise } from '@corvanta/shared/src/progression/defaultIncrement';
import { useKnownExercise } from '#/hooks/records/useKnownExercise';
import { useAuth } from '#/lib/session/useAuth';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/** By how many kilograms an exercise gets heavier at a time: as the person settled it, else as its equipment allows. */
export function useLoadIncrement({ exerciseCode, exerciseName }: WorkoutDataEntry): number {
  const known = useKnownExercise(exerciseCode);
  const { measurementSystem } = useAuth();
  const { incrementOverridesKg, incrementKg } = useWorkoutProgressionAccount().account;
  const exercise = known ?? { exerciseCode: exerciseCode ?? '', exerciseName: exerciseName ?? '' };
  return defaultIncrementForExercise(exercise, measurementSystem, {
    incrementOverridesKg,
    accountIncrementKg: incrementKg,
  }).incrementKg;
}
