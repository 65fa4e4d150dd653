import type { WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import { useEffect, useState } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { subscribeBootstrapStatus } from '#/features/training/exercise-cache/exerciseCacheService';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { reporter } from '#/lib/reporting/reporter';
import { readMissingGymEquipment } from './plan/gymEquipment';
import { readWorkoutSources } from './plan/readWorkoutSources';

export type SourcesState =
  | { at: 'reading' }
  | { at: 'failed'; retry: () => void }
  | { at: 'ready'; sources: WorkoutSources };

const READING: SourcesState = { at: 'reading' };

/** What workouts are made from, read when nothing else is to do: the screen is there before it. */
export function useWorkoutSources(): SourcesState {
  const isOnItsWay = useAwaitsFirstSync();
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState(READING);
  useEffect(() => {
    // On a new device the history is still to come.
    if (isOnItsWay) return;
    let isWanted = true;
    const again = () => setAttempt((last) => last + 1);
    const read = async () => {
      const [sources] = await Promise.all([readWorkoutSources(), readMissingGymEquipment()]);
      if (isWanted && sources.exercises.length > 0) setState({ at: 'ready', sources });
    };
    const task = scheduleIdleTask(() => {
      void read().catch((error: unknown) => {
        reporter.captureException(error, { tags: { feature: 'made-workout' } });
        if (!isWanted) return;
        const retry = () => {
          setState(READING);
          again();
        };
        setState({ at: 'failed', retry });
      });
    });
    // So is the catalogue.
    const stop = subscribeBootstrapStatus(({ kind }) => kind === 'complete' && again());
    return () => {
      isWanted = false;
      task.cancel();
      stop();
    };
  }, [attempt, isOnItsWay]);
  return state;
}
