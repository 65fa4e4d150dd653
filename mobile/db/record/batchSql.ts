import type { SqliteValue } from '#/platform/database/sqlite';
import { toStored, type ColumnShape, type TableShape } from './tableShape';
import type { Prepared } from './types';

export interface Statement {
  readonly sql: string;
  readonly args: readonly SqliteValue[];
}

/** A few hundred values in a statement are fastest, and no statement blocks the database for long. */
const VALUES_PER_STATEMENT = 3000;

/**
 * Groups many changes into few statements: one for each kind of change, table and set of columns, cut into slices.
 */
export function* toStatements(
  prepared: readonly Prepared[],
  shapeOf: (table: string) => TableShape,
): Generator<Statement> {
  for (const group of groupAlike(prepared).values()) {
    const [first] = group;
    if (!first) continue;
    const shape = shapeOf(first.table);
    switch (first.change) {
      case 'create':
        yield* createStatements(shape, group);
        break;
      case 'update':
        yield* updateStatements(shape, group);
        break;
      case 'destroy':
        yield {
          sql: `DELETE FROM "${shape.table}" WHERE id IN (SELECT value FROM json_each(?))`,
          args: [JSON.stringify(group.map(({ rowKey }) => rowKey))],
        };
        break;
    }
  }
}

function groupAlike(prepared: readonly Prepared[]) {
  const groups = new Map<string, Prepared[]>();
  const updates = new Map<string, Prepared>();
  const add = (key: string, one: Prepared) => {
    const group = groups.get(key);
    if (group) group.push(one);
    else groups.set(key, [one]);
  };
  for (const one of prepared) {
    if (one.change !== 'update') {
      add(one.change + one.table, one);
      continue;
    }
    // A statement can't update the same row twice, so the later change is merged into the earlier one.
    const earlier = updates.get(one.rowKey);
    updates.set(one.rowKey, earlier ? { ...one, values: { ...earlier.values, ...one.values } } : one);
  }
  for (const one of updates.values()) add(`${one.table} ${Object.keys(one.values).join()}`, one);
  return groups;
}

function* createStatements({ table, columns }: TableShape, group: readonly Prepared[]) {
  const names = columns.map(({ column }) => `"${column}"`).join(', ');
  for (const { places, args } of slices(columns, group)) {
    yield { sql: `INSERT INTO "${table}" (${names}) VALUES ${places}`, args };
  }
}

function* updateStatements({ table, byProperty }: TableShape, group: readonly Prepared[]) {
  const key = byProperty.get('id');
  const changed = Object.keys(group[0]?.values ?? {}).flatMap((property) => byProperty.get(property) ?? []);
  if (!key || changed.length === 0) return;
  const settings = changed.map(({ column }, index) => `"${column}" = new.column${index + 2}`).join(', ');
  for (const { places, args } of slices([key, ...changed], group)) {
    yield {
      sql: `UPDATE "${table}" SET ${settings} FROM (VALUES ${places}) AS new WHERE id = new.column1`,
      args,
    };
  }
}

function* slices(columns: readonly ColumnShape[], group: readonly Prepared[]) {
  const place = `(${columns.map(() => '?').join(', ')})`;
  const size = Math.max(1, Math.floor(VALUES_PER_STATEMENT / columns.length));
  for (let start = 0; start < group.length; start += size) {
    const slice = group.slice(start, start + size);
    const args: SqliteValue[] = [];
    for (const { rowKey, values } of slice) {
      for (const { property, kind } of columns) {
        args.push(property === 'id' ? rowKey : toStored(values[property], kind));
      }
    }
    yield { places: slice.map(() => place).join(', '), args };
  }
}
