import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/** The program day that a workout is. */
export interface WorkoutProgramInfo {
  programId: string;
  dayNumber: number | null;
  weekNumber: number | null;
}

export const getWorkoutProgramInfoFromWorkout = ({
  workoutProgramId,
  dayNumber = null,
  weekNumber = null,
}: Workout): WorkoutProgramInfo | null =>
  toProgramInfo({ programId: workoutProgramId ?? '', dayNumber, weekNumber });

/** An id that consists of spaces counts as missing. */
export function toProgramInfo(info: WorkoutProgramInfo | null | undefined): WorkoutProgramInfo | null {
  const programId = info?.programId.trim();
  return info && programId ? { ...info, programId } : null;
}
