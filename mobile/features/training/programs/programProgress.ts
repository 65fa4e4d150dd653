import {
  getProgramProgressProgramId,
  isActiveProgramProgress,
} from '@corvanta/shared/src/training/programs/activeProgram';
import { renewProgramProgress } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { optional } from '#/db/optional';
import { createLive, shareLive } from '#/db/record/live';

/**
 * The person's place in each program. Of the stored programs, which may hold a year, only those are read that go on
 * now: their authors may have changed them since.
 */
export const programProgress = shareLive(
  createLive<ProgramProgress[]>((next, fail) => {
    let endPrograms: (() => void) | undefined;
    const end = optional.observeLocalProgramProgressDetailed().subscribe((details) => {
      endPrograms?.();
      endPrograms = undefined;
      const records = details.map(({ progress }) => progress);
      const ids = records.filter(isActiveProgramProgress).map(getProgramProgressProgramId);
      if (ids.length === 0) next(records);
      else {
        endPrograms = optional.observeLocalWorkoutPrograms({ ids }).subscribe((programs) => {
          const byId = new Map(programs.map(({ program }) => [program.workoutProgramId, program]));
          next(records.map((one) => renewProgramProgress(one, byId.get(getProgramProgressProgramId(one)))));
        }, fail);
      }
    }, fail);
    return () => {
      end();
      endPrograms?.();
    };
  }),
);
