import { abandonProgram } from '@corvanta/shared/src/api/client/abandonProgram.generated';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

/** Takes the person out of a program. Without signal the next sync tells the server. */
export async function leaveProgram(programId: string): Promise<void> {
  await optional.markLocalProgramProgressDeleted(programId);
  triggerBackgroundSync(optional.syncDatabase);
  await abandonProgram(programId).catch(() => undefined);
}
