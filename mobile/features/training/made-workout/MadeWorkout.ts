import type { OptimWorkoutNotice } from '@corvanta/shared/src/training/optim/generateOptimUserWorkout';
import type { OptimPlanAggregates } from '@corvanta/shared/src/training/optim/planRecords';
import type { WeightInsight } from '@corvanta/shared/src/training/optim/weightInsight';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/** A workout that the device made, as plain data. */
export interface MadeWorkout {
  workout: Pick<Workout, 'workoutTitle' | 'workoutType' | 'workoutData'>;
  /** With its rests, as a timer leads through it. */
  minutes: number;
  notices: readonly OptimWorkoutNotice[];
  /** Why loads went up or down, by exercise code. */
  insights: Readonly<Record<string, WeightInsight>>;
  aggregates: OptimPlanAggregates;
}
