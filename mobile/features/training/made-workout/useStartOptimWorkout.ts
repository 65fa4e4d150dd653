import { buildOptimStartedShape } from '@corvanta/shared/src/optim/startedShape';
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
    return startWorkoutFromTemplate(made.workout);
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
