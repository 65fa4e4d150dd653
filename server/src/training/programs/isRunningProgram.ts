import { isActiveProgramProgress } from '@corvanta/shared/src/training/programs/activeProgram';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';

/** Whether the person is in the middle of the program whose progress is given as JSON text. */
export const isRunningProgram = (progress: string | null | undefined): boolean =>
  typeof progress === 'string' && isActiveProgramProgress(JSON.parse(progress) as ProgramProgress);
