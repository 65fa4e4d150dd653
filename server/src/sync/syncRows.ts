import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { ExerciseUserData } from '@corvanta/shared/src/training/exercises/ExerciseUserData';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalLayout } from '@corvanta/shared/src/goals/GoalLayout';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { type SyncedTable, syncIdFields } from '@corvanta/shared/src/sync/protocol';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { ServerContext } from '../context.ts';
import { inTransaction, tellChange } from '../database/inTransaction.ts';
import type { SyncRow } from './SyncRow.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** Reading years of days for a few of them takes long, so that these tables have an index of a field. */
const LOOKED_UP_BY = {
  goal_progress: 'goalInstanceId',
  diary_entries: 'entryDate',
  daily_activities: 'activityDate',
} as const satisfies Partial<Record<SyncedTable, string>>;

const lookUpIndices = Object.entries(LOOKED_UP_BY).map(
  ([table, field]) => `
    CREATE INDEX IF NOT EXISTS ${table}_by_${field} ON sync_rows (user_id, payload ->> '${field}')
      WHERE table_name = '${table}' AND NOT is_deleted;`,
);

export const syncRowsSchema = `
  CREATE TABLE IF NOT EXISTS sync_rows (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    table_name TEXT NOT NULL,
    row_id TEXT NOT NULL,
    version INTEGER NOT NULL,
    is_deleted INTEGER NOT NULL DEFAULT 0,
    payload TEXT NOT NULL,
    PRIMARY KEY (table_name, row_id, user_id)
  ) STRICT;
  CREATE UNIQUE INDEX IF NOT EXISTS sync_rows_by_version ON sync_rows (user_id, version);
  CREATE INDEX IF NOT EXISTS sync_rows_by_table ON sync_rows (user_id, table_name, version);
  DROP TRIGGER IF EXISTS keep_past_shopping_list;
  DROP TABLE IF EXISTS past_shopping_lists;
  CREATE TABLE IF NOT EXISTS past_records (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    row_id TEXT NOT NULL,
    version INTEGER NOT NULL,
    payload TEXT NOT NULL,
    PRIMARY KEY (user_id, row_id, version)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS past_records_by_version ON past_records (user_id, version);
  DROP TRIGGER IF EXISTS keep_past_record;
  CREATE TABLE IF NOT EXISTS sent_versions (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    row_id TEXT NOT NULL,
    session_id TEXT NOT NULL,
    version INTEGER NOT NULL,
    PRIMARY KEY (user_id, row_id, session_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS sent_versions_by_version ON sent_versions (user_id, version);
  ${lookUpIndices.join('')}`;

/** How many versions of a record can be built on, beside the first one, and for how long. */
const PAST_VERSIONS = 100;
const PAST_MS = 90 * 24 * 60 * 60 * 1000;

const ALL_TABLES = Object.keys(syncIdFields) as SyncedTable[];

export type SyncRows = ReturnType<typeof openSyncRows>;

/** What the server itself reads of the payloads, by table. */
interface KnownRecords {
  workouts: Workout & { workoutId: string };
  exercises: Exercise;
  exercise_user_data: ExerciseUserData;
  workout_programs: WorkoutProgram & { workoutProgramId: string };
  diary_entries: DiaryEntry;
  nutrition_targets: NutritionTarget & { nutritionTargetId: string };
  custom_foods: CustomFood;
  shopping_lists: ShoppingList;
  dietary_profiles: DietaryProfile & { dietaryProfileId: string };
  recipes: Recipe & { recipeId: string };
  daily_activities: DailyActivity;
  meal_plans: MealPlanDocument;
  goal_instances: GoalInstance;
  goal_layouts: GoalLayout;
  goal_progress: GoalProgressEntry;
  weight_log: WeightLogEntry;
}

/** The one way to read and write what people's devices sync: a write here reaches all of them with their next pull. */
export const openSyncRows = oncePerServer((context: ServerContext) => {
  const { database, now, syncedTables } = context;
  const find = database.prepare(
    'SELECT * FROM sync_rows WHERE table_name = ? AND row_id = ? ORDER BY user_id = ? DESC LIMIT 1',
  );
  const list = database.prepare(
    'SELECT * FROM sync_rows WHERE table_name = ? AND user_id = ? AND NOT is_deleted ORDER BY version DESC',
  );
  const copies = database.prepare(
    'SELECT * FROM sync_rows WHERE table_name = ? AND row_id = ? AND NOT is_deleted',
  );
  const everybodys = database.prepare('SELECT * FROM sync_rows WHERE table_name = ? AND NOT is_deleted');
  const newest = database.prepare('SELECT max(version) AS version FROM sync_rows WHERE user_id = ?');
  const store = database.prepare(
    `INSERT INTO sync_rows (table_name, row_id, user_id, version, payload) VALUES (?, ?, ?, ?, ?)
     ON CONFLICT (table_name, row_id, user_id)
     DO UPDATE SET version = excluded.version, payload = excluded.payload, is_deleted = 0`,
  );
  // The deletion of an unknown record is stored, too, because records that belong to it may still arrive.
  const markDeleted = database.prepare(
    `INSERT INTO sync_rows (table_name, row_id, user_id, version, is_deleted, payload) VALUES (?, ?, ?, ?, 1, '{}')
     ON CONFLICT (table_name, row_id, user_id)
     DO UPDATE SET version = excluded.version, is_deleted = 1 WHERE NOT is_deleted`,
  );
  const markAgain = database.prepare(
    'UPDATE sync_rows SET version = ? WHERE table_name = ? AND row_id = ? AND user_id = ? AND is_deleted',
  );
  const prepareListWith = (table: keyof typeof LOOKED_UP_BY) =>
    database.prepare(
      `SELECT * FROM sync_rows WHERE table_name = '${table}' AND NOT is_deleted AND user_id = ?
       AND payload ->> '${LOOKED_UP_BY[table]}' IN (SELECT value FROM json_each(?))`,
    );
  const listWith = {
    goal_progress: prepareListWith('goal_progress'),
    diary_entries: prepareListWith('diary_entries'),
    daily_activities: prepareListWith('daily_activities'),
  };

  const past = database.prepare(
    `SELECT payload FROM past_records WHERE user_id = ? AND row_id = ?
     ORDER BY version = ? DESC, version LIMIT 1`,
  );

  const pastVersions = database.prepare(
    'SELECT payload FROM past_records WHERE user_id = ? AND row_id = ? AND version <= ? ORDER BY version',
  );

  const keepPast = database.prepare(
    `INSERT OR REPLACE INTO past_records SELECT user_id, row_id, version, payload FROM sync_rows
     WHERE table_name = ? AND row_id = ? AND user_id = ?`,
  );
  const forgetPast = database.prepare(
    `DELETE FROM past_records WHERE user_id = ?1 AND row_id = ?2 AND version NOT IN (
       SELECT version FROM past_records WHERE user_id = ?1 AND row_id = ?2 ORDER BY version DESC LIMIT ${PAST_VERSIONS}
     ) AND version > (SELECT min(version) FROM past_records WHERE user_id = ?1 AND row_id = ?2)`,
  );
  const forgetLongPast = database.prepare('DELETE FROM past_records WHERE user_id = ? AND version < ?');
  const forgetLongSent = database.prepare('DELETE FROM sent_versions WHERE user_id = ? AND version < ?');
  const forgetSent = database.prepare('DELETE FROM sent_versions WHERE user_id = ? AND row_id = ?');
  const noteSent = database.prepare('INSERT OR REPLACE INTO sent_versions VALUES (?, ?, ?, ?)');
  const lastSent = database.prepare(
    'SELECT version FROM sent_versions WHERE user_id = ? AND row_id = ? AND session_id = ?',
  );
  const pastVersion = database.prepare(
    'SELECT payload FROM past_records WHERE user_id = ? AND row_id = ? AND version = ?',
  );

  const newestVersion = (userId: string) => Number(newest.get(userId)?.version ?? 0);
  /** Rises even when the clock does not. */
  const nextVersion = (userId: string) => Math.max(now(), newestVersion(userId) + 1);

  function findRow(userId: string, table: SyncedTable, id: string): SyncRow | undefined {
    const row = find.get(table, id, userId);
    return row && toSyncRow(row);
  }

  function findLive(userId: string, table: SyncedTable, id: string): SyncRow | undefined {
    const row = findRow(userId, table, id);
    return row?.userId === userId && !row.isDeleted ? row : undefined;
  }

  /** Gives the row a later version, and tells nobody: the record is the same. */
  function write(userId: string, table: SyncedTable, id: string, payload: string): number {
    const version = nextVersion(userId);
    if (syncedTables[table]?.joinWithPast && keepPast.run(table, id, userId).changes > 0) {
      forgetPast.run(userId, id);
      forgetLongPast.run(userId, version - PAST_MS);
      forgetLongSent.run(userId, version - PAST_MS);
    }
    store.run(table, id, userId, version, payload);
    return version;
  }

  const put = (userId: string, table: SyncedTable, id: string, payload: string): number =>
    inTransaction(context, () => {
      const before = findLive(userId, table, id)?.payload ?? null;
      const version = write(userId, table, id, payload);
      if (payload !== before) tellChange(context, table, userId, { id, before, after: payload });
      return version;
    });

  const remove = (userId: string, table: SyncedTable, id: string) =>
    inTransaction(context, () => {
      const before = findLive(userId, table, id)?.payload ?? null;
      // A device may delete it again, and names the version that it saw.
      if (before !== null && syncedTables[table]?.joinWithPast) keepPast.run(table, id, userId);
      const { changes } = markDeleted.run(table, id, userId, nextVersion(userId));
      // Whatever a device makes of it from now on builds on nothing that it has sent before.
      if (syncedTables[table]?.joinWithPast) forgetSent.run(userId, id);
      if (changes > 0) tellChange(context, table, userId, { id, before, after: null });
    });

  return {
    newestVersion,
    /** This person's own row before another's with the same id. */
    find: findRow,
    findLive,
    /** The record of a live row. */
    read: <Table extends keyof KnownRecords>(userId: string, table: Table, id: string) => {
      const row = findLive(userId, table, id);
      return row && (JSON.parse(row.payload) as KnownRecords[Table]);
    },
    /**
     * A record that is joined with its past, as it was at a version. A device that was never told one made the record
     * itself: it knows the first.
     */
    readPast: (userId: string, id: string, version: number) => toRecord(past.get(userId, id, version)),
    /** The same, but only exactly that version. */
    readPastVersion: (userId: string, id: string, version: number) =>
      toRecord(pastVersion.get(userId, id, version)),
    /** What a row has been up to a version, in order. */
    listVersions: ({ userId, id, version, payload }: SyncRow, upTo: number): object[] => [
      ...pastVersions.all(userId, id, upTo).flatMap((row) => toRecord(row) ?? []),
      ...(version <= upTo ? [JSON.parse(payload) as object] : []),
    ],
    /** What a device has last sent of a record builds on nothing newer, even if it never heard the version. */
    noteSent: (userId: string, id: string, sessionId: string, version: number) =>
      void noteSent.run(userId, id, sessionId, version),
    findSent: (userId: string, id: string, sessionId: string) =>
      Number(lastSent.get(userId, id, sessionId)?.version ?? 0),
    readAll: <Table extends keyof KnownRecords>(userId: string, table: Table) =>
      list.all(table, userId).map(({ payload }) => JSON.parse(String(payload)) as KnownRecords[Table]),
    /** The live rows of some goals or days: see `LOOKED_UP_BY`. */
    listWith: (userId: string, table: keyof typeof LOOKED_UP_BY, values: readonly string[]): SyncRow[] =>
      listWith[table].all(userId, JSON.stringify(values)).map(toSyncRow),
    /** The person's live rows, the last changed first. */
    list: (userId: string, table: SyncedTable): SyncRow[] => list.all(table, userId).map(toSyncRow),
    /** The live rows that several people have of one record. */
    listCopies: (table: SyncedTable, id: string): SyncRow[] => copies.all(table, id).map(toSyncRow),
    /** For what people share with others: whoever reads it looks at who may see it. */
    listEverybodys: (table: SyncedTable): SyncRow[] => everybodys.all(table).map(toSyncRow),
    /** What changed in these tables after a version, deletions included, in the order of change. */
    *changesAfter(
      userId: string,
      version: number,
      tables: readonly SyncedTable[] = ALL_TABLES,
    ): Generator<SyncRow> {
      // Read row by row, while others may ask the same: each needs a statement of its own.
      const changes = database.prepare(
        `SELECT * FROM sync_rows WHERE user_id = ? AND version > ?
         AND +table_name IN (SELECT value FROM json_each(?)) ORDER BY version`, // in order, so none waits for the last
      );
      for (const row of changes.iterate(userId, version, JSON.stringify(tables))) yield toSyncRow(row);
    },
    /** Sends a record anew to whose it is: something that belongs to it, but is kept apart, has changed. */
    sendAgain: ({ userId, table, id, payload }: SyncRow) => void write(userId, table, id, payload),
    /** Tells devices anew that a record is deleted: one of them still had it. */
    sendDeletionAgain: ({ userId, table, id }: SyncRow) =>
      void markAgain.run(nextVersion(userId), table, id, userId),
    /** Stores a record, which also brings a deleted one back. Returns its version. */
    put,
    /** Deletes a record on all devices. */
    remove,
  };
});

const toRecord = (row: Record<string, unknown> | undefined) =>
  row && (JSON.parse(String(row.payload)) as object);

const toSyncRow = (row: Record<string, unknown>): SyncRow => ({
  table: row.table_name as SyncedTable,
  id: String(row.row_id),
  userId: String(row.user_id),
  version: Number(row.version),
  isDeleted: row.is_deleted === 1,
  payload: String(row.payload),
});
