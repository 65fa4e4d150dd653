import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import type { Workout } from '../../training/workout/Workout.ts';

/** What looks and stickers for workouts can say of an activity: its title and its time, and no exercises. */
export const activityAsWorkout = ({
  title,
  startedAt,
  endedAt,
  durationSeconds,
  creatorProfileId,
}: FitnessActivity): Workout => ({
  workoutType: 'Log',
  workoutTitle: title ?? null,
  workoutData: [],
  workoutLogStartedAt: startedAt,
  workoutLogEndedAt: endedAt,
  workoutLogDuration: durationSeconds,
  creatorProfileId,
});
