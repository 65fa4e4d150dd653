import type { Workout } from '../workout/Workout.ts';

const HOUR_MS = 3_600_000;
const BREAK_MS = 28 * 24 * HOUR_MS;
/** What was done today belongs to the same first day. */
const TODAY_MS = 12 * HOUR_MS;

/** Whether somebody who has trained before begins again after weeks without. */
export function isAfterBreak(completedWorkouts: readonly Workout[], nowMs: number): boolean {
  const ages = completedWorkouts.map(({ workoutLogEndedAt }) => nowMs - Date.parse(workoutLogEndedAt ?? ''));
  return ages.some((age) => age >= BREAK_MS) && !ages.some((age) => age > TODAY_MS && age < BREAK_MS);
}
