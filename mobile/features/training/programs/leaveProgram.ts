import { abandonProgram } from '@corvanta/shared/src/api/client/abandonProgram.generated';
import { optional } from '#/db/optional';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

let farewell: Promise<unknown> = Promise.resolve();

/** Takes the person out of a program at once. Without a network the next sync tells the server. */
export async function leaveProgram(programId: string): Promise<void> {
  await optional.markLocalProgramProgressDeleted(programId);
  triggerBackgroundSync(optional.syncDatabase);
  farewell = abandonProgram(programId).catch((error: unknown) =>
    console.warn('Failed to unsubscribe from program online, queued locally:', error),
  );
}

/**
 * Resolves once the server knows that the last program was left. Told later, it would end a run that has begun since.
 */
export const farewellSaid = () => farewell;
