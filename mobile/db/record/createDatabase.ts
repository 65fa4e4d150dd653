import type { Sqlite, SqliteValue } from '#/platform/database/sqlite';
import { toStatements } from './batchSql';
import type { Clause, Comparable } from './clauses';
import { toPropertyName, type Columns, type Tables } from './columns';
import { createObservers } from './observers';
import { openWithSchema, type Schema } from './openWithSchema';
import { toArgument, toQuerySql } from './querySql';
import { toTableShape, type TableShape } from './tableShape';
import { noteTouched, nothingTouched, type Touched } from './touched';
import type { Change, Collection, Marks, Prepared, Query, RecordDatabase, Row } from './types';

interface Settings<T extends Tables> {
  readonly schema: Schema<T>;
  readonly openSqlite: () => Promise<Sqlite>;
  /** From 0 up to 1, for row keys. */
  readonly random: () => number;
}

/** The record layer over one SQLite database, which is opened when it is first used. */
export function createDatabase<T extends Tables>({
  schema,
  openSqlite,
  random,
}: Settings<T>): RecordDatabase<T> {
  const shapes = new Map(
    Object.entries(schema.tables).map(([table, description]) => [table, toTableShape(table, description)]),
  );
  const collections = new Map<string, Collection<Columns>>();
  const observers = createObservers(fetchRaw);
  const newRowKey = createRowKeys(random);
  let opening: Promise<Sqlite> | null = null;
  let lastWrite: Promise<unknown> = Promise.resolve();
  let current: { begun: boolean; touched: Touched } | null = null;

  const connection = () => (opening ??= openWithSchema(openSqlite, schema, [...shapes.values()]));

  async function open() {
    try {
      await connection();
    } catch (failure) {
      opening = null; // the next start may find the other tab closed
      throw failure;
    }
  }

  function write<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastWrite.then(() => transaction(work));
    lastWrite = turn.catch(() => undefined);
    return turn;
  }

  async function transaction<Result>(work: () => Promise<Result>): Promise<Result> {
    const sqlite = await connection();
    const mine = { begun: false, touched: nothingTouched() };
    current = mine;
    try {
      const result = await work();
      if (mine.begun) await sqlite.exec('COMMIT');
      return result;
    } catch (failure) {
      // SQLite may have rolled back itself; the first failure is the one to tell.
      if (mine.begun) await sqlite.exec('ROLLBACK').catch(() => undefined);
      throw failure;
    } finally {
      current = null;
      // After a rollback too: a read beside the write may have seen what is gone.
      observers.tell(mine.touched);
    }
  }

  /** The running write, with its transaction begun. */
  async function changing(sqlite: Sqlite) {
    if (!current) throw new Error('A change of records needs database.write(…) around it');
    const mine = current;
    if (!mine.begun) {
      mine.begun = true;
      await sqlite.exec('BEGIN');
    }
    return mine;
  }

  async function batch(prepared: readonly Prepared[]) {
    if (prepared.length === 0) return;
    const sqlite = await connection();
    const { touched } = await changing(sqlite);
    noteTouched(touched, prepared);
    for (const { sql, args } of toStatements(prepared, shapeOf)) await sqlite.run(sql, args);
  }

  async function execute(sql: string, args: readonly Comparable[] = []) {
    const sqlite = await connection();
    const { touched } = await changing(sqlite);
    touched.everything = true;
    await sqlite.run(sql, args.map(toArgument));
  }

  async function fetchRaw<Raw extends object>(sql: string, args: readonly Comparable[] = []) {
    return (await connection()).all<Raw>(sql, args.map(toArgument));
  }

  function shapeOf(table: string): TableShape {
    const shape = shapes.get(table);
    if (!shape) throw new Error(`There is no table "${table}"`);
    return shape;
  }

  function createCollection(shape: TableShape): Collection<Columns> {
    const { table, booleans } = shape;
    const prepare = (change: Prepared['change'], rowKey: string, fill?: Change<Columns>): Prepared => {
      const values = {};
      fill?.(values);
      return { table, rowKey, change, values };
    };
    const rowMethods = {
      update(this: Row<Columns>, change: Change<Columns>) {
        return batch([this.prepareUpdate(change)]);
      },
      prepareUpdate(this: Row<Columns>, change: Change<Columns>) {
        return prepare('update', this.id, change);
      },
      prepareDestroyPermanently(this: Row<Columns>) {
        return prepare('destroy', this.id);
      },
    };

    function toRow(raw: Record<string, SqliteValue | boolean>): Row<Columns> {
      for (const property of booleans) if (raw[property] !== null) raw[property] = raw[property] === 1;
      return Object.setPrototypeOf(raw, rowMethods);
    }

    function query(...clauses: Clause[]): Query<Columns> {
      const sql = toQuerySql(clauses);
      const unknown = sql.columns.find((column) => !shape.byProperty.has(toPropertyName(column)));
      if (unknown !== undefined) throw new Error(`"${table}" has no column "${unknown}"`);
      const rest = `FROM "${table}" WHERE ${sql.conditions}${sql.order}`;
      const fetch = async () => {
        const rows = await fetchRaw<Record<string, SqliteValue>>(
          `SELECT ${shape.selection} ${rest}`,
          sql.args,
        );
        return rows.map(toRow);
      };
      return {
        fetch,
        fetchCount: async () => {
          const [row] = await fetchRaw<{ count: number }>(
            `SELECT count(*) AS count FROM (SELECT 1 ${rest})`,
            sql.args,
          );
          return row?.count ?? 0;
        },
        observeWithColumns: (columns) =>
          observers.observe({
            table,
            sql,
            observed: columns.map(toPropertyName),
            deciding: sql.columns.map(toPropertyName),
            fetch,
          }),
      };
    }

    return { query, prepareCreate: (fill) => prepare('create', newRowKey(), fill) };
  }

  function get<Name extends keyof T & string>(table: Name) {
    let collection = collections.get(table);
    if (!collection) {
      collection = createCollection(shapeOf(table));
      collections.set(table, collection);
    }
    return collection as unknown as Collection<T[Name]['columns']>;
  }

  const marks: Marks = {
    get: async (key) => {
      const [mark] = await fetchRaw<{ value: string }>('SELECT value FROM marks WHERE key = ?', [key]);
      return mark?.value ?? null;
    },
    set: (key, value) => execute('INSERT OR REPLACE INTO marks (key, value) VALUES (?, ?)', [key, value]),
    remove: (key) => execute('DELETE FROM marks WHERE key = ?', [key]),
  };

  return { open, get, write, batch, fetchRaw, execute, marks };
}

/** Ascending within one start, so that new rows go to the end of the index. */
function createRowKeys(random: () => number) {
  let start = '';
  let count = 0;
  return () => {
    start ||= Array.from({ length: 10 }, () => Math.floor(random() * 36).toString(36)).join('');
    count += 1;
    return start + count.toString(36).padStart(6, '0');
  };
}
