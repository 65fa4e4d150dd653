import type { SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { database } from '../database';
import { repairOrphanedLocalGoalProgress } from '../goals/goalTables';
import { localSchema } from '../schema';
import {
  applyPulledExerciseChanges,
  applyPulledExerciseUserDataChanges,
  applyPulledWorkoutProgramChanges,
} from './pullOnlyTables';
import { requestSync } from './requestSync';
import { forgetSentRows, notePullOfEverything } from './sentRows';
import { hasMoreSyncData, normalizeSyncTimestamp } from './syncAnswer';
import { PUSHED_TABLES } from './syncedTables';
import { assertSyncNotInvalidated, type SyncGeneration } from './syncGeneration';
import { withDatabaseSyncLock } from './withDatabaseSyncLock';

const LAST_PULLED_AT = 'sync.last_pulled_at';
const LAST_PULLED_SCHEMA_VERSION = 'sync.last_pulled_schema_version';

/** Fetches and stores the next page of what changed at the server. True when more follows. */
export const pullChanges = (generation: SyncGeneration): Promise<boolean> =>
  withDatabaseSyncLock(async () => {
    await clearStaleFirstSyncSchemaVersion();
    const lastPulledAt = await getLastPulledAt();
    if (lastPulledAt === null) await notePullOfEverything();
    const response = await requestSync(
      {
        lastPulledAt: lastPulledAt === null ? null : new Date(lastPulledAt).toISOString(),
        pull: true,
        changes: {},
      },
      generation,
    );
    const timestamp = normalizeSyncTimestamp(response.timestamp);
    const hasMore = hasMoreSyncData(response);
    if (hasMore && timestamp <= (lastPulledAt ?? 0)) throw new Error('The server sends the same page again');

    await applyPulledChanges(response.changes ?? {}, generation);
    // Not before: an interrupted page must come again.
    await database.write(async () => {
      await database.marks.set(LAST_PULLED_AT, String(timestamp));
      await database.marks.set(LAST_PULLED_SCHEMA_VERSION, String(localSchema.version));
      if (!hasMore) await forgetSentRows();
    });
    if (!hasMore) await repairOrphanedLocalGoalProgress();
    return hasMore;
  });

async function applyPulledChanges(changes: SyncResponse['changes'], generation: SyncGeneration) {
  for (const table of PUSHED_TABLES) {
    assertSyncNotInvalidated(generation);
    await table.applyPulled(changes[table.tableName]);
  }
  await applyPulledWorkoutProgramChanges(changes.workout_programs);
  await applyPulledExerciseChanges(changes.exercises);
  await applyPulledExerciseUserDataChanges(changes.exercise_user_data);
}

/** Null asks for everything. So does another schema: its new columns are filled from the records. */
async function getLastPulledAt(): Promise<number | null> {
  const [at, version] = await readMarks();
  return at !== null && Number(version) === localSchema.version ? Number(at) : null;
}

const readMarks = () =>
  Promise.all([database.marks.get(LAST_PULLED_AT), database.marks.get(LAST_PULLED_SCHEMA_VERSION)]);

/** Needs a write around it. The next pull then asks for everything. */
export async function forgetLastPull(): Promise<void> {
  await database.marks.remove(LAST_PULLED_AT);
  await database.marks.remove(LAST_PULLED_SCHEMA_VERSION);
  await forgetSentRows();
}

/** A schema version without a pull would make the first sync look like an upgrade. */
async function clearStaleFirstSyncSchemaVersion(): Promise<void> {
  try {
    const [at, version] = await readMarks();
    if (at === null && version !== null) {
      await database.write(() => database.marks.remove(LAST_PULLED_SCHEMA_VERSION));
    }
  } catch {
    // The pull that follows meets the same fault and tells it.
  }
}
