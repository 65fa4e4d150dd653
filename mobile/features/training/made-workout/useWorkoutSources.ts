import type { WorkoutSources } from '@corvanta/shared/src/optim/workoutWishes';
import { useEffect, useState } from 'react';
import { getAllExercises } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** The catalogue and the person's logs, read when nothing else is to do: the screen is there before it. */
export function useWorkoutSources(): (WorkoutSources & { readAt: Date }) | null {
  const isOnItsWay = useAwaitsFirstSync();
  const [sources, setSources] = useState<(WorkoutSources & { readAt: Date }) | null>(null);
  useEffect(() => {
    // On a new device the history is still to come.
    if (isOnItsWay) return;
    let isWanted = true;
    const read = async () => {
      const [exercises, completedWorkouts] = await Promise.all([
        getAllExercises(),
        optional.queryLocalWorkouts({
          includeTemplates: false,
          onlyCompleted: true,
          sortBy: 'workoutLogEndedAt',
          limit: MOST_LOGS,
        }),
      ]);
      if (isWanted) setSources({ exercises, completedWorkouts, readAt: new Date() });
    };
    const task = scheduleIdleTask(() => void read().catch(() => undefined));
    return () => {
      isWanted = false;
      task.cancel();
    };
  }, [isOnItsWay]);
  return sources;
}

/** Older ones say little about today. */
const MOST_LOGS = 200;
