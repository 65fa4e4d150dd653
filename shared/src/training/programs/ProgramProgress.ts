import type { Workout } from '../workout/Workout.ts';
import type { ProgramTimeOff } from './programTimeOff.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/** A person's progress in a program. Times are ISO 8601 texts. */
export interface ProgramProgress {
  workoutProgramId: string;
  creatorProfileId?: string;
  startedAt?: string | null;
  /** Absent while the program runs. */
  programEndDate?: string | null;
  lastCompletedWorkoutAt?: string | null;
  /** The number of the last day that is over, whether it was done, skipped or a rest day. 0 before the first. */
  lastCompletedDay?: number | null;
  /** The workout ids of the days that have a finished log. */
  completedDayIds?: string[] | null;
  totalWorkoutsCompleted?: number | null;
  remainingWorkouts?: number | null;
  remainingDays?: number | null;
  nextWorkoutId?: string | null;
  nextWorkoutType?: string | null;
  nextWorkout?: Workout | null;
  isRolloverMode?: boolean;
  programTimeOff?: ProgramTimeOff | null;
  workoutProgram?: WorkoutProgram | null;
  /** The server has called it by three names. */
  programEngagementStatus?: EngagementStatus;
  engagementStatus?: EngagementStatus;
  status?: EngagementStatus;
  /** The server version that this copy rests on. */
  serverUpdatedAt?: string | null;
}

type EngagementStatus = number | string | null;
