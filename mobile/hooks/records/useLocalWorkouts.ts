import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '../useLive';

export interface LocalWorkoutsOptions {
  search?: string;
  includeTemplates?: boolean;
  includeLogs?: boolean;
  onlyActiveLog?: boolean;
  onlyCompleted?: boolean;
  workoutProgramId?: string;
}

type WorkoutDetails = Awaited<ReturnType<NonNullable<typeof optional.queryLocalWorkoutsDetailed>>>;

const NO_WORKOUTS: WorkoutDetails = [];
/** The device's workouts, kept up to date. */
export function useLocalWorkouts(options: LocalWorkoutsOptions = {}) {
  const search = options.search?.trim() ?? '';
  const workoutProgramId = options.workoutProgramId?.trim() ?? '';
  const {
    includeTemplates = true,
    includeLogs = true,
    onlyActiveLog = false,
    onlyCompleted = false,
  } = options;
  const live = useMemo(
    () =>
      optional.observeLocalWorkoutsDetailed({
        search,
        includeTemplates,
        includeLogs,
        onlyActiveLog,
        onlyCompleted,
        workoutProgramId,
      }),
    [search, includeTemplates, includeLogs, onlyActiveLog, onlyCompleted, workoutProgramId],
  );
  const { value: items = NO_WORKOUTS, isLoading, error } = useLive(live);
  return { items, isLoading, ready: items.length > 0, error };
}
