import { buildOptimStartedShape } from '@corvanta/shared/src/optim/startedShape';
import { withLoadsChosenNow } from '@corvanta/shared/src/progression/chosenLoads';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { useRef } from 'react';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import type { MadeWorkout } from './MadeWorkout';
import { recordOptimPlanStarted } from './optimOutcomeStore';

/** Starts a made workout, and remembers what was planned, to tell later what came of it. */
export function useStartOptimWorkout({ onStarted }: { onStarted?: () => void } = {}) {
  const started = useRef<MadeWorkout>(null);
  const { startWorkoutFromTemplate, ...state } = useStartWorkoutFromTemplate({
    onStarted: ({ workoutId, workoutLog }) => {
      if (started.current) void record(workoutId, started.current, workoutLog.workoutData ?? []);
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

const record = (workoutId: string, { aggregates }: MadeWorkout, workoutData: WorkoutDataEntry[]) =>
  recordOptimPlanStarted({
    workoutId,
    startedAt: new Date().toISOString(),
    shape: buildOptimStartedShape(workoutData),
    plan: aggregates,
  }).catch(() => {}); // the workout has started all the same
