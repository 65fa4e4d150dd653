import { dayBounds, workoutsOfDay } from '@corvanta/shared/src/today/workoutsOfDay';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';

const NONE: Workout[] = [];

/** The workouts that were finished on a day, the last first. */
export function useWorkoutsCompletedOn(day: string) {
  const live = useMemo(
    () =>
      optional.observeLocalWorkoutsDetailed({
        includeTemplates: false,
        onlyCompleted: true,
        completedAfterMs: dayBounds(day).startMs - 1,
        sortBy: 'workoutLogEndedAt',
      }),
    [day],
  );
  const { value, isLoading } = useLive(live);
  const logs = useMemo(
    () =>
      value
        ? workoutsOfDay(
            value.map(({ workout }) => workout),
            day,
          )
        : NONE,
    [day, value],
  );
  return { logs, ready: !isLoading };
}
