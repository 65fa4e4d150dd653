import { buildOptimStartedShape } from '@corvanta/shared/src/training/optim/startedShape';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MadeWorkout } from '../MadeWorkout';
import { recordOptimPlanStarted } from '../optimOutcomeStore';

/** Remembers what was planned, to tell later what came of it. */
export const recordStart = (
  workoutId: string,
  { aggregates }: MadeWorkout,
  workoutData: readonly WorkoutDataEntry[],
) =>
  recordOptimPlanStarted({
    workoutId,
    startedAt: new Date().toISOString(),
    shape: buildOptimStartedShape(workoutData),
    plan: aggregates,
  });
