import { startProgram } from '@corvanta/shared/src/api/client/startProgram.generated';
import { persistStartedProgramProgressLocally } from '@corvanta/shared/src/training/programs/persistProgramProgress';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { optional } from '#/db/optional';
import { farewellSaid } from './leaveProgram';

/** Starts a program on the server, and keeps it on the device, where it works without a network from then on. */
export async function beginProgram(programId: string): Promise<ProgramProgress> {
  // If the program was left without signal, the server must hear of it first. Later, that message would end the new
  // run.
  await Promise.all([farewellSaid(), optional.syncDatabase({})]);
  const progress = (await startProgram(programId)).data;
  if (progress.workoutProgram) {
    await optional.saveLocalWorkoutProgram(progress.workoutProgram, { syncStatus: 'synced' });
  }
  await persistStartedProgramProgressLocally(progress, optional);
  return progress;
}
