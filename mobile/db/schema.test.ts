/*
 * Checks that opening an older or incomplete database file leaves it with the same tables and
 * indexes as a new one. Each test records the shape of a new database in a temporary folder, puts
 * a different file in that state's place or strips it, opens it again and compares the two shapes.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { fileURLToPath } from 'node:url';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

/** The tables of every version as a new database had them. */
const VERSIONS = fileURLToPath(new URL('testing/versions/', import.meta.url));

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'schema-'));
  vi.stubEnv('CORVANTA_DATABASE_FOLDER', folder);
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

/** Every column and index with its definition, in no order: what a migration adds comes last. */
function describeFile(): Set<string> {
  const file = new DatabaseSync(join(folder, 'corvanta.db'));
  // Only an index is compared by its SQL text. A table's text depends on the order in which its
  // columns were added, so its columns are read one by one instead. The left join keeps the
  // indexes, which have no column rows.
  const rows = file
    .prepare(
      `SELECT schema.name AS name, iif(schema.type = 'index', sql, '') AS sql, info.*
       FROM sqlite_schema AS schema LEFT JOIN pragma_table_info(schema.name) AS info ON schema.type = 'table'`,
    )
    .all();
  file.close();
  return new Set(rows.map(({ cid: _position, ...row }) => JSON.stringify(row)));
}

async function openRecords() {
  // Without the reset, a second import in the same test would return the module whose database is
  // already open.
  vi.resetModules();
  const { database } = await import('./database');
  await database.open();
  return database;
}

async function describeNewDatabase() {
  await openRecords();
  const fresh = describeFile();
  for (const file of readdirSync(folder)) rmSync(join(folder, file));
  return fresh;
}

test.each(readdirSync(VERSIONS))('the tables of %s become those of a new database', async (name) => {
  const fresh = await describeNewDatabase();
  const old = new DatabaseSync(join(folder, 'corvanta.db'));
  old.exec(readFileSync(join(VERSIONS, name), 'utf8'));
  // This row exists before the migration, so the test also shows that data survives it.
  old.exec(`INSERT INTO exercises (id, exercise_code) VALUES ('a', 'SQUAT')`);
  old.close();
  const database = await openRecords();
  expect(describeFile()).toEqual(fresh);
  const exercises = await database.get('exercises').query().fetch();
  expect(exercises).toMatchObject([{ exerciseCode: 'SQUAT', muscleCodes: '' }]);
});

test('every table, column and index that is described later is added', async () => {
  const fresh = await describeNewDatabase();
  await openRecords();
  const file = new DatabaseSync(join(folder, 'corvanta.db'));
  const list = (sql: string) => file.prepare(sql).all() as { name: string; column: string }[];
  // Indexes that SQLite makes for its own keys have no SQL text and can't be dropped. The others
  // must go before the columns, because SQLite refuses to drop a column that an index uses.
  for (const { name } of list(`SELECT name FROM sqlite_schema WHERE type = 'index' AND sql <> ''`)) {
    file.exec(`DROP INDEX "${name}"`);
  }
  // SQLite can't drop a primary key column, so those stay.
  const columns = list(
    `SELECT schema.name AS name, info.name AS "column" FROM sqlite_schema AS schema, pragma_table_info(schema.name) AS info
     WHERE schema.type = 'table' AND NOT pk AND schema.name <> 'marks'`,
  );
  for (const { name, column } of columns) file.exec(`ALTER TABLE "${name}" DROP COLUMN "${column}"`);
  file.exec('DROP TABLE quick_tasks');
  file.close();
  await openRecords();
  expect(describeFile()).toEqual(fresh);
});
