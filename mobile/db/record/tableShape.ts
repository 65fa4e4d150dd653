import type { SqliteValue } from '#/platform/database/sqlite';
import { toPropertyName, type ColumnKind, type Columns, type TableDescription } from './columns';

export interface ColumnShape {
  readonly column: string;
  readonly property: string;
  readonly kind: ColumnKind;
}

/** A table's description, prepared once for building SQL and rows. */
export interface TableShape {
  readonly table: string;
  readonly columns: readonly ColumnShape[];
  readonly byColumn: ReadonlyMap<string, ColumnShape>;
  readonly byProperty: ReadonlyMap<string, ColumnShape>;
  readonly booleans: readonly string[];
  /** Selects every column under its property name, so that the driver returns rows in their final form. */
  readonly selection: string;
  readonly description: TableDescription;
}

export function toTableShape(table: string, description: TableDescription): TableShape {
  const described = toColumnShapes(description.columns);
  const columns: ColumnShape[] = [{ column: 'id', property: 'id', kind: 'text' }, ...described];
  return {
    table,
    columns,
    byColumn: new Map(columns.map((shape) => [shape.column, shape])),
    byProperty: new Map(columns.map((shape) => [shape.property, shape])),
    booleans: columns.filter(({ kind }) => kind.startsWith('boolean')).map(({ property }) => property),
    selection: columns.map(({ column, property }) => `"${column}" AS "${property}"`).join(', '),
    description,
  };
}

const toColumnShapes = (columns: Columns): ColumnShape[] =>
  Object.entries(columns).map(([column, kind]) => ({ column, property: toPropertyName(column), kind }));

/**
 * These columns are filled from records that servers and older versions wrote. A value of the wrong type becomes the
 * column's empty value, so that the row can still be stored.
 */
export function toStored(value: unknown, kind: ColumnKind): SqliteValue {
  switch (kind) {
    case 'text':
    case 'text?':
      if (typeof value === 'string') return value;
      if (typeof value === 'number') return String(value);
      return kind === 'text' ? '' : null;
    case 'number':
    case 'number?':
      if (typeof value === 'number' && isStorable(value)) return value;
      return kind === 'number' ? 0 : null;
    case 'instant?': {
      const instant = typeof value === 'string' ? Date.parse(value) : value;
      return typeof instant === 'number' && isStorable(instant) && instant !== 0 ? instant : null;
    }
    case 'boolean':
    case 'boolean?':
      if (typeof value === 'boolean') return Number(value);
      return kind === 'boolean' ? 0 : null;
  }
}

/** An integer beyond JavaScript's exact range makes drivers fail on the whole answer, so it isn't stored. */
const isStorable = (value: number) =>
  Number.isSafeInteger(value) || (Number.isFinite(value) && !Number.isInteger(value));

const DEFINITIONS: Record<ColumnKind, string> = {
  text: "TEXT NOT NULL DEFAULT ''",
  number: 'NUMERIC NOT NULL DEFAULT 0',
  boolean: 'INTEGER NOT NULL DEFAULT 0',
  'text?': 'TEXT',
  'number?': 'NUMERIC',
  'boolean?': 'INTEGER',
  'instant?': 'NUMERIC',
};

export const createTableSql = ({ table, columns }: TableShape) =>
  `CREATE TABLE "${table}" (${columns.map(defineColumn).join(', ')})`;

export const addColumnSql = (table: string, column: ColumnShape) =>
  `ALTER TABLE "${table}" ADD COLUMN ${defineColumn(column)}`;

const defineColumn = ({ column, kind }: ColumnShape) =>
  column === 'id' ? 'id TEXT PRIMARY KEY NOT NULL' : `"${column}" ${DEFINITIONS[kind]}`;

export const createIndexSql = ({ table, description }: TableShape) =>
  (description.indexes ?? []).map((columns) => {
    const name = `${table}_${columns.join('_')}`;
    const listed = columns.map((column) => `"${column}"`).join(', ');
    return { name, sql: `CREATE INDEX "${name}" ON "${table}" (${listed})` };
  });
