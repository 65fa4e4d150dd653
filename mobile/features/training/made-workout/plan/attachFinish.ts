import { buildOptimOutcomeFromFinish } from '@corvanta/shared/src/training/optim/outcome';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { attachOptimOutcome } from '../optimOutcomeStore';

/** Keeps what was done, if the workout was a made one. */
export async function attachFinish(workout: Workout) {
  const { workoutId, workoutData = [], workoutLogEndedAt, workoutLogDuration } = workout;
  if (!workoutId) return;
  await attachOptimOutcome(
    workoutId,
    buildOptimOutcomeFromFinish({
      workoutData,
      completedAt: workoutLogEndedAt ?? new Date().toISOString(),
      durationSeconds: workoutLogDuration ?? 0,
      durationWasAdjusted: false,
      autoPaused: workout.workoutLogAutoPaused === true,
      // The log only knows of the last pause, so nobody can tell who made the others.
      manualPaused: false,
      pauseAttributionComplete: false,
    }),
  );
}
