import type { Workout } from '../workout/Workout.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/** Where a person stands in a program. Instants are ISO 8601 texts. */
export interface ProgramProgress {
  workoutProgramId: string;
  creatorProfileId?: string;
  startedAt?: string | null;
  /** Absent while the program runs. */
  programEndDate?: string | null;
  lastCompletedWorkoutAt?: string | null;
  lastCompletedDay?: number | null;
  totalWorkoutsCompleted?: number | null;
  remainingWorkouts?: number | null;
  remainingDays?: number | null;
  nextWorkoutId?: string | null;
  nextWorkoutType?: string | null;
  nextWorkout?: Workout | null;
  isRolloverMode?: boolean;
  programTimeOff?: ProgramTimeOff | null;
  workoutProgram?: WorkoutProgram | null;
  /** The server version that this copy rests on. */
  serverUpdatedAt?: string | null;
}

/** Days that a coach took out of the program. The higher version is the newer. */
export interface ProgramTimeOff {
  version?: number;
}
