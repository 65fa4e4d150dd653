import { surroundings } from '../surroundings';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { prepareRowsForPush } from './push/prepareRowsForPush';
import { pullChanges } from './pull/pullChanges';
import { pushGoalsAndTasks, pushRecords, pushWorkouts } from './push/pushPasses';
import { releaseVersionConflicts } from './push/pushRetries';
import { assertOwnRecords } from './recordOwner';
import {
  extractHttpStatus,
  formatUnknownError,
  reportSyncFailure,
  type SyncPhase,
  toFriendlySyncMessage,
} from './syncFailures';
import { getSyncGeneration, invalidateSyncRuns, SyncCancelledError } from './syncGeneration';
import { publishSyncState, type SyncState } from './syncState';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface SyncOptions {
  /** How many runs came before this one in the same sync. Only the engine itself passes it. */
  continuationDepth?: number;
}

let inFlight: Promise<void> | null = null;
let isRerunWanted = false;

/**
 * Syncs the device with the server. Only one run happens at a time. Requests during a run share one further run,
 * because the current one may have missed their changes. Features call this after a local write, without waiting.
 */
export function syncDatabase(options: SyncOptions = {}): Promise<void> {
  if (options.continuationDepth) return runSyncDatabase(options);
  if (!inFlight) return startRun(options);
  isRerunWanted = true;
  const running = inFlight;
  const followNext = () => inFlight ?? running;
  return running.then(followNext, followNext);
}

/** Cancels the current run. Resolves when it has stopped. */
export async function stopSync(): Promise<void> {
  invalidateSyncRuns();
  isRerunWanted = false;
  while (inFlight) await inFlight.catch(reportUnexpected);
}

function startRun(options: SyncOptions): Promise<void> {
  publishSyncState({ kind: 'running' });
  const run = runSyncDatabase(options);
  inFlight = run;
  const end = (state: SyncState) => {
    inFlight = null;
    publishSyncState(state);
    if (!isRerunWanted) return;
    isRerunWanted = false;
    // Its failure reaches the callers that asked for it.
    startRun({}).catch(reportUnexpected);
  };
  run.then(
    () => end({ kind: 'synced', at: surroundings.now() }),
    (failure) => end(toFailedState(failure)),
  );
  return run;
}

const toFailedState = (failure: unknown): SyncState =>
  failure instanceof SyncCancelledError
    ? { kind: 'never' }
    : { kind: 'failed', at: surroundings.now(), message: toFriendlySyncMessage(failure) };

async function runSyncDatabase({ continuationDepth = 0 }: SyncOptions): Promise<void> {
  const generation = getSyncGeneration();
  const startedAt = surroundings.now();
  let phase: SyncPhase = 'prepare';
  let goesOn = false;
  try {
    await assertOwnRecords();
    if (continuationDepth === 0) await prepareRowsForPush();
    phase = 'push-workouts';
    await pushWorkouts(generation);
    phase = 'push-goals';
    await pushGoalsAndTasks(generation);
    phase = 'push-records';
    await pushRecords(generation);
    phase = 'pull';
    goesOn = (await pullChanges(generation)) || releaseVersionConflicts();
  } catch (failure) {
    if (!(failure instanceof SyncCancelledError)) {
      reportSyncFailure(failure, {
        phase,
        durationMs: surroundings.now() - startedAt,
        continuationDepth,
        httpStatus: extractHttpStatus(failure),
        errorName: isRecord(failure) && typeof failure.name === 'string' ? failure.name : undefined,
        friendlyMessage: toFriendlySyncMessage(failure),
        detail: formatUnknownError(failure),
      });
    }
    throw failure;
  }
  if (goesOn) await syncDatabase({ continuationDepth: continuationDepth + 1 });
}
