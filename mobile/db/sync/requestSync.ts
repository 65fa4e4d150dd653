import { sync } from '@corvanta/shared/src/api/client/sync.generated';
import type { SyncRequest, SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { assertSyncNotInvalidated, type SyncGeneration } from './syncGeneration';
import { unwrapSyncResponse } from './syncAnswer';

/** A chunk of long workouts over a slow connection takes its time. */
const SYNC_TIMEOUT_MS = 60_000;

export async function requestSync(
  request: SyncRequest,
  generation: SyncGeneration,
): Promise<Partial<SyncResponse>> {
  assertSyncNotInvalidated(generation);
  try {
    return unwrapSyncResponse(await sync(request, { timeoutMs: SYNC_TIMEOUT_MS, signal: generation }));
  } finally {
    // Once the run is invalid, neither an answer nor a failure counts.
    assertSyncNotInvalidated(generation);
  }
}
