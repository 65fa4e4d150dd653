import type { SyncRequest } from '@corvanta/shared/src/sync/protocol';
import { surroundings } from '../surroundings';
import { slicePendingPushChanges } from './pendingPush';
import { requestSync } from './requestSync';
import { noteSentRows } from './sentRows';
import { isServerDistressError, reportPushFailure, type SyncPhase } from './syncFailures';
import { GOALS_PUSH, RECORDS_PUSH, WORKOUTS_PUSH } from './syncedTables';
import { assertSyncNotInvalidated, type SyncGeneration } from './syncGeneration';
import type { SyncAdaptor } from './types';

/** Of each table in one request. Long workouts have about 20 KB. */
const CHUNK_SIZE = 100;
/** In one pass; what is left then waits for the next run. */
const MOST_REQUESTS = 100;

export const pushWorkouts = (generation: SyncGeneration) =>
  push('push-workouts', 'Workout', WORKOUTS_PUSH, generation);

export const pushGoalsAndTasks = (generation: SyncGeneration) =>
  push('push-goals', 'Goals', GOALS_PUSH, generation);

/** Program progress, days, food and weight. */
export const pushRecords = (generation: SyncGeneration) =>
  push('push-records', 'Records', RECORDS_PUSH, generation);

/** Sends what some tables owe the server. Fails only when there is no use in trying the others. */
async function push(
  phase: SyncPhase,
  name: string,
  tables: readonly SyncAdaptor<unknown>[],
  generation: SyncGeneration,
): Promise<void> {
  try {
    let hasMore = true;
    for (let requests = 0; hasMore && requests < MOST_REQUESTS; requests += 1) {
      hasMore = await pushChunk(tables, generation);
    }
  } catch (failure) {
    if (generation.aborted) return;
    if (isServerDistressError(failure)) throw failure;
    reportPushFailure(phase, name, failure);
  }
}

/** Sends one request with the next changes of each table. True when more wait. */
async function pushChunk(
  tables: readonly SyncAdaptor<unknown>[],
  generation: SyncGeneration,
): Promise<boolean> {
  assertSyncNotInvalidated(generation);
  const chunks = await Promise.all(
    tables.map(async (table) => {
      // One more than is sent tells whether there are more.
      const pending = await table.getPending(CHUNK_SIZE + 1);
      return { table, ...slicePendingPushChanges(pending, CHUNK_SIZE) };
    }),
  );
  if (!chunks.some(({ table, chunk }) => table.hasPending(chunk))) return false;

  const changes: SyncRequest['changes'] = Object.fromEntries(
    chunks.map(({ table, chunk }) => [table.tableName, table.buildPush(chunk)]),
  );
  await noteSentRows(changes);
  const lastPulledAt = new Date(surroundings.now()).toISOString();
  const response = await requestSync({ lastPulledAt, pull: false, changes }, generation);
  for (const { table, chunk } of chunks) await table.acknowledge(response, chunk);
  return chunks.some(({ truncated }) => truncated);
}
