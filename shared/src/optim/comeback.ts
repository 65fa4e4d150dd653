import type { Workout } from '../workout/Workout.ts';

const BREAK_MS = 28 * 86_400_000;

/** Whether somebody who has trained before begins again after weeks without. */
export const isAfterBreak = (completedWorkouts: readonly Workout[], nowMs: number) =>
  completedWorkouts.length > 0 &&
  completedWorkouts.every(
    ({ workoutLogEndedAt }) => !(Date.parse(workoutLogEndedAt ?? '') > nowMs - BREAK_MS),
  );
