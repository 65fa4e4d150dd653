import type { CreatorProfile } from '../creator/CreatorProfile.ts';

/** A training program with its weeks, days and workouts. */
export interface WorkoutProgram {
  workoutProgramId?: string;
  programTitle?: string | null;
  creatorProfile?: CreatorProfile | null;
  updatedAt?: string;
}
