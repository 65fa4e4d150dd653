import type { Workout } from '../workout/Workout.ts';

/** Changes at midnight, so that a day keeps its workout. */
export const getViradDaySeed = (now: Date) =>
  now.getFullYear() * 10_000 + (now.getMonth() + 1) * 100 + now.getDate();

const NOON = 12;

/**
 * The time by which it is told what has rested: noon, or the end of a later workout. By the clock, the morning's workout
 * would be another one than the evening's.
 */
export function getPlanMoment(completedWorkouts: readonly Workout[], now: Date): Date {
  const noon = new Date(now.getFullYear(), now.getMonth(), now.getDate(), NOON).getTime();
  const ends = completedWorkouts.map(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? ''));
  return new Date(Math.max(noon, ...ends.filter((end) => end <= now.getTime())));
}
