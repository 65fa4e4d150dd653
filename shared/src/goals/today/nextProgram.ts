import { activeProgramTimeOff } from '../../training/programs/programTimeOff.ts';
import type { ProgramProgress } from '../../training/programs/ProgramProgress.ts';

/** How far somebody has come in a program. */
export interface ProgramFacts {
  programId: string;
  programTitle?: string | undefined;
  nextWorkoutTitle?: string | undefined;
  dayNumber?: number | undefined;
  completed: number;
  total: number;
  percent: number;
  imageUrl?: string | undefined;
  thumbHash?: string | undefined;
}

/** The program that goes on now: the first with a workout ahead that isn't paused. */
export const pickNextProgram = (records: readonly ProgramProgress[]): ProgramProgress | undefined =>
  records.find(
    ({ remainingWorkouts, nextWorkout, programTimeOff }) =>
      (remainingWorkouts ?? 0) > 0 && nextWorkout && !activeProgramTimeOff(programTimeOff),
  );

export function toProgramFacts(progress: ProgramProgress): ProgramFacts {
  const { workoutProgramId, workoutProgram, nextWorkout } = progress;
  const completed = progress.totalWorkoutsCompleted ?? 0;
  const total = completed + (progress.remainingWorkouts ?? 0);
  const picture = workoutProgram?.programBackgroundImage;
  return {
    programId: workoutProgramId,
    programTitle: workoutProgram?.programTitle?.trim() || undefined,
    nextWorkoutTitle: nextWorkout?.workoutTitle?.trim() || undefined,
    dayNumber: nextWorkout?.dayNumber ?? undefined,
    completed,
    total,
    percent: total > 0 ? Math.round((100 * completed) / total) : 0,
    imageUrl: picture?.fileUrl ?? undefined,
    thumbHash: picture?.thumbHash ?? undefined,
  };
}
