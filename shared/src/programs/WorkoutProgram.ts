import type { CreatorProfile } from '../creator/CreatorProfile.ts';
import type { MediaAsset } from '../media/MediaAsset.ts';
import type { Workout } from '../workout/Workout.ts';

/** A training program with its weeks, days and workouts. */
export interface WorkoutProgram {
  workoutProgramId?: string;
  programTitle?: string | null;
  /** The readable end of the program's public link. */
  programSlug?: string | null;
  programBackgroundImage?: MediaAsset | null;
  creatorProfile?: CreatorProfile | null;
  /** The author's user id. */
  createdBy?: string | null;
  updatedAt?: string;
  /** In any order; lists show programs without them. */
  programWeeks?: ProgramWeek[] | null;
}

export interface ProgramWeek {
  weekNumber?: number | null;
  weekTitle?: string | null;
  /** In any order. */
  workoutProgramDays?: Workout[] | null;
}
