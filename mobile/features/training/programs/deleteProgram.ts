import { deleteWorkoutProgram } from '@corvanta/shared/src/api/client/deleteWorkoutProgram.generated';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

/** Removes a program that the person has written, once the server has done so. The device's own copy goes with it. */
export async function deleteProgram(programId: string): Promise<void> {
  await deleteWorkoutProgram(programId);
  await optional.markLocalProgramProgressDeleted(programId);
  await optional.applyWorkoutProgramSyncChanges({ deleted: [programId] });
  triggerBackgroundSync(optional.syncDatabase);
}
