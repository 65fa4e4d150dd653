import type { CreatorProfile } from '../creator/CreatorProfile.ts';
import type { Workout } from '../workout/Workout.ts';

/** A training program with its weeks, days and workouts. */
export interface WorkoutProgram {
  workoutProgramId?: string;
  programTitle?: string | null;
  creatorProfile?: CreatorProfile | null;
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
