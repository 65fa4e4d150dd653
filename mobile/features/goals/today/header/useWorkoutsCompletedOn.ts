import { dayBounds, workoutsOfDay } from '@corvanta/shared/src/goals/today/workoutsOfDay';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLocalRecords } from '#/features/food/diary/useLocalRecords';
import { useLastReady } from './useLastReady';

const NONE: Workout[] = [];

/** The workouts that were finished on a day, the last first. */
export function useWorkoutsCompletedOn(day = todayIso()): { logs: Workout[]; ready: boolean } {
  const live = useMemo(() => observeWorkoutsOf(day), [day]);
  const { value: logs, ready } = useLocalRecords(
    live,
    NONE,
    '[useWorkoutsCompletedOn] the observation failed',
  );
  return useLastReady(useMemo(() => ({ logs, ready }), [logs, ready]));
}

function observeWorkoutsOf(day: string) {
  const { startMs, endMs } = dayBounds(day);
  return optional
    .observeLocalWorkoutsDetailed({
      includeTemplates: false,
      onlyCompleted: true,
      completedAfterMs: startMs - 1,
      completedBeforeMs: endMs,
      sortBy: 'workoutLogEndedAt',
    })
    .map((found) =>
      workoutsOfDay(
        found.map(({ workout }) => workout),
        day,
      ),
    );
}
