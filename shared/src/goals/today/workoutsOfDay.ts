import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import { addDaysYmd, parseYmd, toLocalYmd } from '../../utils/localDay.ts';
import type { Workout } from '../../training/workout/Workout.ts';

/** From a day's first moment to the next day's. A day when the clocks change is longer or shorter. */
export const dayBounds = (day: string) => ({
  startMs: parseYmd(day).setHours(0, 0, 0, 0),
  endMs: parseYmd(addDaysYmd(day, 1)).setHours(0, 0, 0, 0),
});

/** The finished logs among them that ended on a day, the last first. */
export function workoutsOfDay(workouts: readonly Workout[], day: string): Workout[] {
  const { startMs, endMs } = dayBounds(day);
  const endOf = ({ workoutLogEndedAt }: Workout) => Date.parse(workoutLogEndedAt ?? '');
  return workouts
    .filter((workout) => workout.workoutType === 'Log' && endOf(workout) >= startMs && endOf(workout) < endMs)
    .toSorted((a, b) => endOf(b) - endOf(a));
}

/** How long people trained. A log without a duration tells it by its times. */
export const loggedSeconds = (logs: readonly Workout[]): number =>
  logs.reduce((sum, log) => {
    if ((log.workoutLogDuration ?? 0) > 0) return sum + (log.workoutLogDuration ?? 0);
    const ms = Date.parse(log.workoutLogEndedAt ?? '') - Date.parse(log.workoutLogStartedAt ?? '');
    return ms > 0 ? sum + Math.round(ms / 1000) : sum;
  }, 0);

/** How far the runs, rides and walks of a day led, in metres. */
export const recordedDistance = (activities: readonly FitnessActivity[], day: string): number =>
  activities
    .filter(({ startedAt }) => toLocalYmd(new Date(startedAt)) === day)
    .reduce((sum, { distanceMeters }) => sum + (distanceMeters ?? 0), 0);
