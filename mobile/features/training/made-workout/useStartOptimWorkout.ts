import { withLoadsChosenNow } from '@corvanta/shared/src/training/progression/chosenLoads';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useRef } from 'react';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import type { MadeWorkout } from './MadeWorkout';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Starts a made workout with the loads that were shown, and remembers what was planned. */
export function useStartOptimWorkout({ onStarted }: { onStarted?: () => void } = {}) {
  const started = useRef<MadeWorkout>(null);
  const { startWorkoutFromTemplate, ...state } = useStartWorkoutFromTemplate({
    onStarted: ({ workoutId, workoutLog }) => {
      if (started.current) {
        // The workout has started, whether or not this succeeds.
        record(workoutId, started.current, workoutLog.workoutData ?? []).catch(reportUnexpected);
      }
      onStarted?.();
    },
  });
  const startOptimWorkout = (made: MadeWorkout) => {
    started.current = made;
    const nowMs = Date.now();
    const workoutData = made.workout.workoutData?.map((entry) => withLoadsChosenNow(entry, nowMs));
    return startWorkoutFromTemplate({ ...made.workout, ...(workoutData && { workoutData }) });
  };
  return { startOptimWorkout, ...state };
}

// Train is what people wait for at the start, and doesn't need it.
const record = async (workoutId: string, made: MadeWorkout, workoutData: readonly WorkoutDataEntry[]) =>
  (await import('./plan/recordStart')).recordStart(workoutId, made, workoutData);
