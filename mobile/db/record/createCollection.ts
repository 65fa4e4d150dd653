import type { SqliteValue } from '#/platform/database/sqlite';
import type { Clause } from './clauses';
import { toPropertyName, type Columns } from './columns';
import type { Observers } from './observers';
import { toQuerySql } from './querySql';
import type { TableShape } from './tableShape';
import type { Change, Collection, Prepared, Query, Row } from './types';

interface Access {
  readonly all: <Raw extends object>(sql: string, args: readonly SqliteValue[]) => Promise<Raw[]>;
  readonly read: <Raw extends object, Result>(
    sql: string,
    args: readonly SqliteValue[],
    toResult: (rows: Raw[]) => Result,
  ) => Promise<Result>;
  readonly batch: (prepared: readonly Prepared[]) => Promise<void>;
  readonly newRowKey: () => string;
  readonly observers: Observers;
}

type RawRow = Record<string, SqliteValue | boolean>;

/** The rows and queries of one table. */
export function createCollection(
  { table, selection, booleans, byColumn }: TableShape,
  { all, read, batch, newRowKey, observers }: Access,
): Collection<Columns> {
  /** The SQL by its conditions: looking it up is faster than building it. */
  const selects = new Map<string, string>();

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

  /**
   * The driver's own objects become the rows, because copying thousands of them would take as long as reading them.
   */
  function toRows(raws: RawRow[]): Row<Columns>[] {
    for (const raw of raws) {
      Object.setPrototypeOf(raw, rowMethods);
      showBooleans(raw, booleans);
    }
    return raws as unknown as Row<Columns>[];
  }

  function showBooleans(raw: RawRow, shown: readonly string[]) {
    for (const property of shown) if (raw[property] !== null) raw[property] = raw[property] === 1;
  }

  function toSelect(rest: string, columns: readonly string[]): string {
    const unknown = columns.find((column) => !byColumn.has(column));
    if (unknown !== undefined) throw new Error(`"${table}" has no column "${unknown}"`);
    const select = `SELECT ${selection} FROM "${table}" WHERE ${rest}`;
    selects.set(rest, select);
    return select;
  }

  function query(...clauses: Clause[]): Query<Columns> {
    const sql = toQuerySql(clauses);
    const { args } = sql;
    const rest = sql.conditions + sql.order;
    const select = selects.get(rest) ?? toSelect(rest, sql.columns);
    const fetch = () => read(select, args, toRows);
    // One text for all rows: a browser's database takes several times longer to hand over thousands of them.
    const fetchOnly = (columns: readonly string[]) => {
      const properties = ['id', ...columns.map(toPropertyName)];
      const shownBooleans = booleans.filter((property) => properties.includes(property));
      const shown = ['id', ...columns].map((column) => `"${column}"`).join(', ');
      const sql = `SELECT json_group_array(json_array(${shown})) AS "rows" FROM (SELECT ${shown} FROM "${table}" WHERE ${rest})`;
      return async () => {
        const [answer] = await all<{ rows: string }>(sql, args);
        const lines = JSON.parse(answer?.rows ?? '[]') as SqliteValue[][];
        return lines.map((values) => {
          const row = Object.create(rowMethods) as RawRow;
          properties.forEach((property, index) => (row[property] = values[index] ?? null));
          showBooleans(row, shownBooleans);
          return row as unknown as Row<Columns>;
        });
      };
    };
    const observe = (columns: readonly string[], read: typeof fetch) =>
      observers.observe({
        table,
        sql,
        observed: columns.map(toPropertyName),
        deciding: sql.columns.map(toPropertyName),
        fetch: read,
      });
    return {
      fetch,
      fetchCount: async () => {
        const [row] = await all<{ count: number }>(`SELECT count(*) AS count FROM (${select})`, args);
        return row?.count ?? 0;
      },
      observeWithColumns: (columns) => observe(columns, fetch),
      fetchOnlyColumns: (columns) => fetchOnly(columns)(),
      observeOnlyColumns(columns, readFirst) {
        const readOwn = fetchOnly(columns);
        let isFirst = readFirst !== undefined;
        return observe(columns, () => {
          const read = isFirst && readFirst ? readFirst : readOwn;
          isFirst = false;
          return read() as ReturnType<typeof readOwn>;
        });
      },
      observeValue: <Value extends SqliteValue>(expression: string, columns: readonly string[]) =>
        observers
          .observe({
            table,
            // Which rows the value comes from stays unknown, so every change may be one of theirs.
            sql: { ...sql, skips: true },
            observed: columns.map(toPropertyName),
            deciding: sql.columns.map(toPropertyName),
            compared: ['value'],
            fetch: () =>
              all<{ id: string; value: Value }>(
                `SELECT '' AS id, ${expression} AS value FROM "${table}" WHERE ${rest}`,
                args,
              ),
          })
          .map(([row]) => row?.value ?? null),
    };
  }

  return { query, prepareCreate: (fill) => prepare('create', newRowKey(), fill) };
}
