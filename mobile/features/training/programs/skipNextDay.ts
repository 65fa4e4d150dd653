import { persistProgramDaySkip } from '@corvanta/shared/src/training/programs/persistProgramProgress';
import {
  getNextActionableDay,
  getOrderedProgramDays,
} from '@corvanta/shared/src/training/programs/programDays';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { optional } from '#/db/optional';

/** Puts the next day behind the person, also one that has no workout to log. Null when none is left. */
export function skipNextDay(progress: ProgramProgress, program: WorkoutProgram | null | undefined) {
  const days = getOrderedProgramDays(program ?? progress.workoutProgram);
  const dayOrdinal = getNextActionableDay(days, progress.lastCompletedDay ?? 0)?.ordinal;
  return persistProgramDaySkip(
    { progress, program: program ?? progress.workoutProgram, dayOrdinal },
    optional,
  );
}
