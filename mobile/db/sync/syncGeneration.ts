/** A run that no longer counts, because the device belongs to somebody else now. It is never logged or reported. */
export class SyncCancelledError extends Error {
  override readonly name = 'SyncCancelledError';
}

/** Each run takes the present one at its start and stops at its next step once it is aborted. */
export type SyncGeneration = AbortSignal;

let current = new AbortController();

export const getSyncGeneration = (): SyncGeneration => current.signal;

/** Makes every run that has begun stop, its request on the way too. */
export function invalidateSyncRuns(): void {
  current.abort();
  current = new AbortController();
}

export function assertSyncNotInvalidated(generation: SyncGeneration): void {
  if (generation.aborted) throw new SyncCancelledError('The sync belongs to an earlier session.');
}
