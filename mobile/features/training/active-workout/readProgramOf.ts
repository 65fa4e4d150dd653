import { resolveProgramDetailData } from '@corvanta/shared/src/training/programs/programRecords';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { optional } from '#/db/optional';

/** Progress records may name their program without its weeks, or as it was before its author changed it. */
export async function readProgramOf({ workoutProgram, workoutProgramId }: ProgramProgress) {
  const stored = await optional.getLocalWorkoutProgramById(workoutProgramId).catch(() => null);
  return workoutProgram?.programWeeks?.length
    ? resolveProgramDetailData(workoutProgram, stored)
    : (stored ?? workoutProgram);
}
