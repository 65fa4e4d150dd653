import { type SyncedTable, syncIdFields, type SyncRequest } from '@corvanta/shared/src/sync/protocol';
import { surroundings } from '../surroundings';
import { slicePendingPushChanges } from './pendingPush';
import { recordRetryableRejections } from './pushRetries';
import { requestSync } from './requestSync';
import { noteSentRows } from './sentRows';
import { extractHttpStatus, isServerDistressError, reportPushFailure, type SyncPhase } from './syncFailures';
import { getPushedTables } from './syncedTables';
import { namesAnyRow } from './syncAnswer';
import { assertSyncNotInvalidated, type SyncGeneration } from './syncGeneration';
import type { PendingPushChanges, SyncAdaptor } from './types';

/** Of each table in one request. Long workouts have about 20 KB. */
const CHUNK_SIZE = 100;
/** Of all payloads in one request. Servers refuse very large ones whole. */
const CHUNK_CHARACTERS = 4_000_000;
/** The HTTP status for a request that a server won't read. */
const TOO_LARGE = 413;
/** In one pass; what is left then waits for the next run. */
const MOST_REQUESTS = 100;

export const pushWorkouts = (generation: SyncGeneration) =>
  push('push-workouts', 'Workout', getPushedTables('workouts'), generation);

export const pushGoalsAndTasks = (generation: SyncGeneration) =>
  push('push-goals', 'Goals', getPushedTables('goals'), generation);

/** Program progress, days, food and weight. */
export const pushRecords = (generation: SyncGeneration) =>
  push('push-records', 'Records', getPushedTables('records'), generation);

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
  const pendingChunks = await Promise.all(
    tables.map(async (table) => {
      // One more than is sent tells whether there are more.
      const pending = await table.getPending(CHUNK_SIZE + 1);
      return { table, ...slicePendingPushChanges(pending, CHUNK_SIZE) };
    }),
  );
  if (!pendingChunks.some(({ table, chunk }) => table.hasPending(chunk))) return false;

  const chunks = fitIntoRequest(pendingChunks);
  const changes: SyncRequest['changes'] = Object.fromEntries(
    chunks.map(({ table, chunk }) => [table.tableName, table.buildPush(chunk)]),
  );
  await noteSentRows(changes);
  const lastPulledAt = new Date(surroundings.now()).toISOString();
  let response;
  try {
    response = await requestSync({ lastPulledAt, pull: false, changes }, generation);
  } catch (failure) {
    if (extractHttpStatus(failure) === TOO_LARGE && letLargestWait(changes)) return true;
    throw failure;
  }
  for (const { table, chunk } of chunks) await table.acknowledge(response, chunk);
  // Rows that the server passes over, as those of a table that it does not know yet, it would pass over again.
  return chunks.some(({ truncated }) => truncated) && namesAnyRow(response);
}

interface Chunk {
  table: SyncAdaptor<unknown>;
  chunk: PendingPushChanges<unknown>;
  truncated: boolean;
}

/** Leaves for later what would make the request too large. A row that is so by itself is the last one of its request. */
function fitIntoRequest(chunks: readonly Chunk[]): Chunk[] {
  let room = CHUNK_CHARACTERS;
  return chunks.map((whole) => {
    const { created, updated } = whole.table.buildPush(whole.chunk);
    const rows = [...created, ...updated];
    let fitting = 0;
    for (const { payloadJson } of rows) {
      if (room <= 0) break;
      room -= payloadJson?.length ?? 0;
      fitting += 1;
    }
    return fitting === rows.length
      ? whole
      : { table: whole.table, ...slicePendingPushChanges(whole.chunk, fitting) };
  });
}

/** One row that no request can carry must not keep the others from the server. False when there is none to blame. */
function letLargestWait(changes: SyncRequest['changes']): boolean {
  const rows = (Object.keys(changes) as SyncedTable[]).flatMap((table) => {
    const { created = [], updated = [] } = changes[table] ?? {};
    return [...created, ...updated].map((record) => ({
      table,
      id: String(record[syncIdFields[table]]),
      size: record.payloadJson?.length ?? 0,
    }));
  });
  const [largest] = rows.toSorted((a, b) => b.size - a.size);
  if (!largest) return false;
  const { table, id } = largest;
  recordRetryableRejections(table, [{ id, operation: 'updated', reasonCode: 'too_large' }]);
  return true;
}
