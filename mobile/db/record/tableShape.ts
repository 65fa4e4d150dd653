import type { SqliteValue } from '#/platform/database/sqlite';
import { toPropertyName, type ColumnKind, type Columns, type TableDescription } from './columns';

export interface ColumnShape {
  readonly column: string;
  readonly property: string;
  readonly kind: ColumnKind;
}

/** A table's description, worked out once for building SQL and rows. */
export interface TableShape {
  readonly table: string;
  readonly columns: readonly ColumnShape[];
  readonly byProperty: ReadonlyMap<string, ColumnShape>;
  readonly booleans: readonly string[];
  /** Every column under its property name: a row comes from the driver as its readers want it. */
  readonly selection: string;
  readonly description: TableDescription;
}

export function toTableShape(table: string, description: TableDescription): TableShape {
  const described = toColumnShapes(description.columns);
  const columns: ColumnShape[] = [{ column: 'id', property: 'id', kind: 'text' }, ...described];
  return {
    table,
    columns,
    byProperty: new Map(columns.map((shape) => [shape.property, shape])),
    booleans: columns.filter(({ kind }) => kind.startsWith('boolean')).map(({ property }) => property),
    selection: columns.map(({ column, property }) => `"${column}" AS "${property}"`).join(', '),
    description,
  };
}

const toColumnShapes = (columns: Columns): ColumnShape[] =>
  Object.entries(columns).map(([column, kind]) => ({ column, property: toPropertyName(column), kind }));

/**
 * Query columns are filled from records that servers and older versions wrote. A value of another kind becomes the
 * column's empty value: it must not cost the row.
 */
export function toStored(value: unknown, kind: ColumnKind): SqliteValue {
  switch (kind) {
    case 'text':
      return toStored(value, 'text?') ?? '';
    case 'number':
      return toStored(value, 'number?') ?? 0;
    case 'boolean':
      return value === true ? 1 : 0;
    case 'text?':
      return typeof value === 'string' ? value : typeof value === 'number' ? String(value) : null;
    case 'number?':
      return typeof value === 'number' && Number.isFinite(value) ? value : null;
    case 'boolean?':
      return typeof value === 'boolean' ? Number(value) : null;
  }
}

const SQL_TYPES = { text: 'TEXT', number: 'NUMERIC', boolean: 'INTEGER' };
const EMPTY = { text: "''", number: '0', boolean: '0' };

export function createTableSql({ table, columns, description }: TableShape): string[] {
  const definitions = columns.map(({ column, kind }) => {
    if (column === 'id') return 'id TEXT PRIMARY KEY NOT NULL';
    const plain = kind.replace('?', '') as keyof typeof SQL_TYPES;
    const emptiness = kind.endsWith('?') ? '' : ` NOT NULL DEFAULT ${EMPTY[plain]}`;
    return `"${column}" ${SQL_TYPES[plain]}${emptiness}`;
  });
  const indexes = (description.indexes ?? []).map(
    (index) =>
      `CREATE INDEX "${table}_${index.join('_')}" ON "${table}" (${index.map((column) => `"${column}"`).join(', ')})`,
  );
  return [`CREATE TABLE "${table}" (${definitions.join(', ')})`, ...indexes];
}
