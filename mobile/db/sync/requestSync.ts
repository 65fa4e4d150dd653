import { sync } from '@corvanta/shared/src/api/client/sync.generated';
import type { SyncRequest, SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { assertSyncNotInvalidated, type SyncGeneration } from './syncGeneration';
import { unwrapSyncResponse } from './syncAnswer';

/** A batch of long workouts takes a while on a slow connection. */
const SYNC_TIMEOUT_MS = 60_000;

export async function requestSync(
  request: SyncRequest,
  generation: SyncGeneration,
): Promise<Partial<SyncResponse>> {
  assertSyncNotInvalidated(generation);
  try {
    return unwrapSyncResponse(await sync(request, { timeoutMs: SYNC_TIMEOUT_MS, signal: generation }));
  } finally {
    // Once the run is cancelled, its answers and failures are ignored.
    assertSyncNotInvalidated(generation);
  }
}
