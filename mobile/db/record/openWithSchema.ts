import { isDamage, type OpenOptions, type Sqlite } from '#/platform/database/sqlite';
import type { Tables } from './columns';
import { addColumnSql, createIndexSql, createTableSql, type TableShape } from './tableShape';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface Schema<T extends Tables> {
  /** An app with an earlier version can no longer open the database. */
  readonly version: number;
  readonly tables: T;
}

/** Marks a database that replaced a damaged one, until the person has been told. */
export const REPLACES_DAMAGED = 'replaces_damaged';

export type OpenSqlite = (options?: OpenOptions) => Promise<Sqlite>;

/**
 * Opens the database and brings its tables up to the schema. A damaged file is set aside and replaced by an empty
 * one.
 */
export async function openWithSchema<T extends Tables>(
  openSqlite: OpenSqlite,
  schema: Schema<T>,
  shapes: readonly TableShape[],
): Promise<Sqlite> {
  try {
    return await open(openSqlite(), schema, shapes);
  } catch (failure) {
    console.error('The local database could not be opened', failure);
    if (!isDamage(failure)) throw failure;
    const note = `INSERT INTO marks (key, value) VALUES ('${REPLACES_DAMAGED}', 'true')`;
    return open(openSqlite({ afresh: true }), schema, shapes, [note]);
  }
}

async function open<T extends Tables>(
  opening: Promise<Sqlite>,
  { version }: Schema<T>,
  shapes: readonly TableShape[],
  lastSteps: readonly string[] = [],
): Promise<Sqlite> {
  const sqlite = await opening;
  try {
    const steps = [...(await findMissing(sqlite, version, shapes)), ...lastSteps];
    if (steps.length > 0) {
      await sqlite.exec(['BEGIN', ...steps, `PRAGMA user_version = ${version}`, 'COMMIT'].join(';\n'));
    }
    // A truncated file can be opened and fails only when its tables are read, so one row of each is read here.
    const firstRows = shapes.map(({ table }) => `(SELECT 1 FROM "${table}" LIMIT 1)`);
    await sqlite.exec(`SELECT ${firstRows.join(', ')}`);
    return sqlite;
  } catch (failure) {
    // An open connection would block the next attempt.
    await sqlite.close().catch(reportUnexpected);
    throw failure;
  }
}

interface Found {
  version: number;
  table: string;
  /** Null in the row of an index. */
  column: string | null;
  index: string | null;
}

/** The statements that add what the database lacks compared with the schema. */
async function findMissing(sqlite: Sqlite, version: number, shapes: readonly TableShape[]) {
  const found = await sqlite.all<Found>(
    `SELECT user_version AS version, tbl_name AS "table", info.name AS "column",
       iif(schema.type = 'index', schema.name, NULL) AS "index"
     FROM pragma_user_version, sqlite_schema AS schema
     LEFT JOIN pragma_table_info(schema.name) AS info ON schema.type = 'table'`,
    [],
  );
  const newest = found[0]?.version ?? 0;
  if (newest > version) throw new Error(`The local database has version ${newest}: update Corvanta`);

  const known = new Set(found.flatMap(({ table, column, index }) => index ?? `${table}.${column ?? ''}`));
  const missing = shapes.flatMap((shape) => {
    const { table, columns } = shape;
    const tableSteps = known.has(`${table}.id`)
      ? columns
          .filter(({ column }) => !known.has(`${table}.${column}`))
          .map((column) => addColumnSql(table, column))
      : [createTableSql(shape)];
    const indexes = createIndexSql(shape).filter(({ name }) => !known.has(name));
    return [...tableSteps, ...indexes.map(({ sql }) => sql)];
  });
  return known.has('marks.key')
    ? missing
    : ['CREATE TABLE marks (key TEXT PRIMARY KEY, value TEXT NOT NULL)', ...missing];
}
