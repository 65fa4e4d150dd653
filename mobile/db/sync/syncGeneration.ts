/** The run was cancelled, because the device now belongs to another person. This is never logged or reported. */
export class SyncCancelledError extends Error {
  override readonly name = 'SyncCancelledError';
}

/** Each run takes the current one at its start, and stops at its next step after it was aborted. */
export type SyncGeneration = AbortSignal;

let current = new AbortController();

export const getSyncGeneration = (): SyncGeneration => current.signal;

/** Cancels all runs, including their requests. */
export function invalidateSyncRuns(): void {
  current.abort();
  current = new AbortController();
}

export function assertSyncNotInvalidated(generation: SyncGeneration): void {
  if (generation.aborted) throw new SyncCancelledError('The sync belongs to an earlier session.');
}
