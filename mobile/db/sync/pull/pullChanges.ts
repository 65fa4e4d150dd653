import { type SyncedTable, syncIdFields, type SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { parseRecord, toRecord } from '@corvanta/shared/src/utils/toRecord';
import { database } from '../../database';
import { repairOrphanedLocalGoalProgress } from '../../goals/goalTables';
import { joinLocalShoppingLists } from '../../nutrition/joinShoppingLists';
import { localSchema } from '../../schema';
import {
  applyPulledExerciseChanges,
  applyPulledExerciseUserDataChanges,
  applyPulledWorkoutProgramChanges,
} from './pullOnlyTables';
import { requestSync } from '../requestSync';
import { forgetSentRows, notePullOfEverything, tellsEverything } from '../push/sentRows';
import { hasMoreSyncData, normalizeSyncTimestamp } from '../syncAnswer';
import { getPushedTables } from '../syncedTables';
import { assertSyncNotInvalidated, type SyncGeneration } from '../syncGeneration';
import { withDatabaseSyncLock } from '../withDatabaseSyncLock';

const LAST_PULLED_AT = 'sync.last_pulled_at';
/** The schema's version and its tables' columns that the last pull filled. */
const LAST_PULLED_SCHEMA = 'sync.last_pulled_schema_version';

/** Fetches and stores the next page of what changed at the server. True when the sync has to go on. */
export const pullChanges = (generation: SyncGeneration): Promise<boolean> =>
  withDatabaseSyncLock(async () => {
    await clearStaleFirstSyncSchemaVersion();
    const [lastPulledAt, pulledSchema] = await readWatermarks();
    if (lastPulledAt === null) await notePullOfEverything();
    else await pullOutdatedTables(pulledSchema, generation);

    const { timestamp, hasMore } = await pullPage({ lastPulledAt }, generation);
    // Stored only now, so that an interrupted page is fetched again.
    await database.write(async () => {
      await database.marks.set(LAST_PULLED_AT, String(timestamp));
      await database.marks.set(LAST_PULLED_SCHEMA, JSON.stringify(describeSchema()));
      if (!hasMore) await forgetSentRows();
    });
    if (hasMore) return true;
    await repairOrphanedLocalGoalProgress();
    // Joined lists go to the server at once, before other devices write on those that are gone.
    return joinLocalShoppingLists();
  });

/**
 * After a schema change everything is pulled again for the changed tables: new columns are filled from the records,
 * and new tables are empty.
 */
async function pullOutdatedTables(pulledSchema: string | null, generation: SyncGeneration): Promise<void> {
  const pulled = toRecord(parseRecord(pulledSchema).columns);
  const tables = Object.entries(describeSchema().columns).flatMap(([table, columns]) =>
    pulled[table] === columns ? [] : (table as SyncedTable),
  );
  if (tables.length === 0) return;
  await notePullOfEverything();
  let page = { timestamp: null as number | null, hasMore: true };
  while (page.hasMore) page = await pullPage({ lastPulledAt: page.timestamp, tables }, generation);
}

const describeSchema = () => ({
  version: localSchema.version,
  columns: Object.fromEntries(
    (Object.keys(syncIdFields) as SyncedTable[]).map((table) => [
      table,
      Object.keys(localSchema.tables[table].columns).join(),
    ]),
  ),
});

interface PageRequest {
  /** Null asks for everything. */
  lastPulledAt: number | null;
  tables?: SyncedTable[];
}

async function pullPage({ lastPulledAt, tables }: PageRequest, generation: SyncGeneration) {
  const response = await requestSync(
    {
      lastPulledAt: lastPulledAt === null ? null : new Date(lastPulledAt).toISOString(),
      pull: true,
      changes: {},
      ...(tables && { tables }),
    },
    generation,
  );
  const timestamp = normalizeSyncTimestamp(response.timestamp);
  const hasMore = hasMoreSyncData(response);
  if (hasMore && timestamp <= (lastPulledAt ?? 0)) throw new Error('The server sends the same page again');
  await applyPulledChanges(response.changes ?? {}, generation);
  return { timestamp, hasMore };
}

async function applyPulledChanges(changes: SyncResponse['changes'], generation: SyncGeneration) {
  for (const table of getPushedTables()) {
    assertSyncNotInvalidated(generation);
    await table.applyPulled(changes[table.tableName]);
  }
  await applyPulledWorkoutProgramChanges(changes.workout_programs);
  await applyPulledExerciseChanges(changes.exercises);
  await applyPulledExerciseUserDataChanges(changes.exercise_user_data);
}

async function readWatermarks(): Promise<[lastPulledAt: number | null, pulledSchema: string | null]> {
  const [at, schema] = await Promise.all([
    database.marks.get(LAST_PULLED_AT),
    database.marks.get(LAST_PULLED_SCHEMA),
  ]);
  return [at === null ? null : Number(at), schema];
}

/** When the device last heard everything from the server, and the schema's version at that time. */
export async function readLastPull(): Promise<{ at: number | null; version: number | null }> {
  const [at, schema] = await readWatermarks();
  const { version } = parseRecord(schema);
  return { at, version: typeof version === 'number' ? version : null };
}

/** Whether the device has all that the server has of the signed-in person, but for what is new. */
export const hasPulledEverything = async (): Promise<boolean> =>
  (await database.marks.get(LAST_PULLED_AT)) !== null && !(await tellsEverything());

/** The next pull then asks for everything. Call it inside a write. */
export async function forgetLastPull(): Promise<void> {
  await database.marks.remove(LAST_PULLED_AT);
  await database.marks.remove(LAST_PULLED_SCHEMA);
  await forgetSentRows();
}

/** Without a last pull, the first sync must not look like an upgrade of the schema. */
async function clearStaleFirstSyncSchemaVersion(): Promise<void> {
  try {
    const [lastPulledAt, pulledSchema] = await readWatermarks();
    if (lastPulledAt === null && pulledSchema !== null) {
      await database.write(() => database.marks.remove(LAST_PULLED_SCHEMA));
    }
  } catch {
    // The pull that follows has the same error and reports it.
  }
}
