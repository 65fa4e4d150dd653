import type { FitnessActivity } from '../activity/FitnessActivity.ts';
import type { Workout } from '../training/workout/Workout.ts';
import type { CardReader } from './cardTexts.ts';
import type { WeeklyWorkoutStats } from './data/weeklyWorkoutStats.ts';

/** What a card is about, and for whom it is written. */
export interface CardContext extends CardReader {
  workout: Workout;
  /** The activity, unless the card is about a workout. */
  activity?: FitnessActivity | null | undefined;
  weeklyStats?: WeeklyWorkoutStats | null | undefined;
}
