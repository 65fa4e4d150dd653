import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { MuscleUsage } from '../training/workout/Workout.ts';

/** What somebody has done in a period. */
export interface PersonStats {
  workouts: number;
  minutes: number;
  /** Lifted, in kilograms. */
  volume: number;
  /** In kilometres. */
  distance: number;
  /** Experience points. */
  gains: number;
  /** High fives given to others. */
  cheers: number;
  /** Weeks in a row with a workout, up to now. */
  streak: number;
  periodSteps: number;
  todaySteps: number;
}

/** Somebody on the board of those who train, with what they have done lately. */
export interface BuddyStanding extends CreatorProfile {
  creatorProfileType?: string | null;
  /** The picture of their pet. */
  marshrevuruUrl?: string | null;
  stats?: Partial<PersonStats>;
  /**
   * The places of whoever asks, by figure, on a board that tells only who leads. Null while it is first made, when nobody
   * else is on it.
   */
  ranks?: Readonly<Record<string, number>> | null;
}

/** What somebody's profile says of their training. Hidden workouts don't count. */
export interface TrainingOverview {
  workouts: number;
  minutes: number;
  distance: number;
  streak: number;
  /** Of the last three months. */
  muscleUsage: MuscleUsage[];
}
