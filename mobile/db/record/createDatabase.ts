import { isConnectionLost, type Sqlite, type SqliteValue } from '#/platform/database/sqlite';
import { toStatements } from './batchSql';
import type { Comparable } from './clauses';
import type { Columns, Tables } from './columns';
import { createCollection } from './createCollection';
import { createObservers } from './observers';
import { type OpenSqlite, openWithSchema, type Schema } from './openWithSchema';
import { toArgument } from './querySql';
import { toTableShape, type TableShape } from './tableShape';
import { noteTouched, nothingTouched, type Touched } from './touched';
import type { Collection, Marks, Prepared, RecordDatabase } from './types';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface Settings<T extends Tables> {
  readonly schema: Schema<T>;
  readonly openSqlite: OpenSqlite;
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
  const observers = createObservers(all, whenOpen);
  const access = { all, read, batch, observers, newRowKey: createRowKeys(random) };
  let opening: Promise<Sqlite> | null = null;
  let opened: Sqlite | null = null;
  let waiting: (() => void)[] = [];
  let lastWrite: Promise<unknown> = Promise.resolve();
  let current: { begun: boolean; touched: Touched } | null = null;

  const connection = () => (opening ??= start());

  async function start() {
    try {
      opened = await openWithSchema(openSqlite, schema, [...shapes.values()]);
      for (const go of waiting) go();
      waiting = [];
      return opened;
    } catch (failure) {
      opening = null; // the other tab may be closed by the next use
      throw failure;
    }
  }

  /** Live queries wait for the next try when the first one fails, or the app would look empty after it. */
  function whenOpen(): Promise<void> | undefined {
    if (opened) return undefined;
    return new Promise((resolve) => {
      waiting.push(resolve);
      connection().catch(reportUnexpected); // whoever opens the database hears of it
    });
  }

  async function open() {
    await connection();
  }

  function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastWrite.then(work);
    lastWrite = turn.catch(reportUnexpected);
    return turn;
  }

  const write = <Result>(work: () => Promise<Result>): Promise<Result> =>
    inTurn(async () => {
      try {
        return await transaction(work);
      } catch (failure) {
        if (!isConnectionLost(failure)) throw failure;
        await reopen();
        return transaction(work);
      }
    });

  /**
   * A private window loses the files of a page that slept for ten minutes. Its records then come back with the next pull, as
   * on a new device.
   */
  async function reopen() {
    const lost = opened;
    opened = null; // whoever reads meanwhile waits for the new connection
    opening = (async () => {
      await lost?.close().catch(reportUnexpected);
      return start();
    })();
    await opening;
    observers.tell({ ...nothingTouched(), everything: true });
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
      // SQLite may have rolled back already, so the first error is the one to report.
      if (mine.begun) await sqlite.exec('ROLLBACK').catch(reportUnexpected);
      throw failure;
    } finally {
      current = null;
      // Observers are told after a rollback, too, because they may have read data that no longer exists.
      observers.tell(mine.touched);
    }
  }

  /** The write that is running, with its transaction. */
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

  async function change(sql: string, args: readonly Comparable[], isObserved: boolean) {
    const sqlite = await connection();
    const { touched } = await changing(sqlite);
    touched.everything ||= isObserved;
    await sqlite.run(sql, args.map(toArgument));
  }

  const execute = (sql: string, args: readonly Comparable[] = []) => change(sql, args, true);

  /**
   * When the database is already open, a read must not wait for the next turn. What becomes of the rows is passed along,
   * because awaiting them once more takes a tenth of a look-up.
   */
  async function read<Raw extends object, Result>(
    sql: string,
    args: readonly SqliteValue[],
    toResult: (rows: Raw[]) => Result,
  ): Promise<Result> {
    const sqlite = opened ?? (await connection());
    let rows: Raw[];
    try {
      rows = await sqlite.all<Raw>(sql, args);
    } catch (failure) {
      // It was being read when the database was opened anew. The driver then says all sorts of things.
      if (opened !== sqlite) return read(sql, args, toResult);
      // A read of a write fails with it, and the write is done again.
      if (!isConnectionLost(failure) || current) throw failure;
      await inTurn(async () => (opened === sqlite ? reopen() : undefined));
      rows = await (await connection()).all<Raw>(sql, args);
    }
    return toResult(rows);
  }

  function all<Raw extends object>(sql: string, args: readonly SqliteValue[]): Promise<Raw[]> {
    return read<Raw, Raw[]>(sql, args, (rows) => rows);
  }

  const fetchRaw = <Raw extends object>(sql: string, args: readonly Comparable[] = []) =>
    all<Raw>(sql, args.map(toArgument));

  function shapeOf(table: string): TableShape {
    const shape = shapes.get(table);
    if (!shape) throw new Error(`There is no table "${table}"`);
    return shape;
  }

  function get<Name extends keyof T & string>(table: Name) {
    let collection = collections.get(table);
    if (!collection) {
      collection = createCollection(shapeOf(table), access);
      collections.set(table, collection);
    }
    return collection as unknown as Collection<T[Name]['columns']>;
  }

  const marks: Marks = {
    get: async (key) => {
      const [mark] = await fetchRaw<{ value: string }>('SELECT value FROM marks WHERE key = ?', [key]);
      return mark?.value ?? null;
    },
    set: (key, value) =>
      change('INSERT OR REPLACE INTO marks (key, value) VALUES (?, ?)', [key, value], false),
    remove: (key) => change('DELETE FROM marks WHERE key = ?', [key], false),
  };

  const compact = () => inTurn(async () => (await connection()).exec('VACUUM'));

  return { open, get, write, batch, fetchRaw, execute, marks, compact };
}

/** Keys ascend within one start, so that new rows are added at the end of the index. */
function createRowKeys(random: () => number) {
  let start = '';
  let count = 0;
  return () => {
    start ||= Array.from({ length: 10 }, () => Math.floor(random() * 36).toString(36)).join('');
    count += 1;
    return start + count.toString(36).padStart(6, '0');
  };
}
