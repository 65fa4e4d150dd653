import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useLocalWorkoutRow } from '#/hooks/records/useLocalWorkoutRow';
import { useGetWorkoutByIdentifier } from '#/lib/api/hooks/useGetWorkoutByIdentifier.generated';

export type WorkoutContent = Pick<
  Workout,
  'workoutData' | 'muscleUsage' | 'workoutMedia' | 'workoutBackgroundImage' | 'workoutAchievements'
>;

/** What a feed's row leaves out comes from the device, else from the server. */
export function useResolvedWorkoutContent(row: Workout): WorkoutContent {
  const { workout: local, isAwaited } = useLocalWorkoutRow(row.workoutId ?? null);
  const isPartial = !row.workoutData || !row.muscleUsage || !row.workoutMedia;
  const asks = Boolean(row.workoutId) && isPartial && !isAwaited && !local?.workoutId;
  const { data } = useGetWorkoutByIdentifier(row.workoutId ?? '', { shouldFetch: asks });
  const source = local ?? data?.data;
  const pick = <Field extends keyof WorkoutContent>(field: Field) => {
    const value = row[field] ?? source?.[field];
    return value === undefined ? {} : { [field]: value };
  };
  return {
    ...pick('workoutData'),
    ...pick('muscleUsage'),
    ...pick('workoutMedia'),
    ...pick('workoutBackgroundImage'),
    ...pick('workoutAchievements'),
  };
}
