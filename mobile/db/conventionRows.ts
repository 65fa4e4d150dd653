import { database } from './database';
import { type Clause, where } from './record/clauses';
import { toPropertyName } from './record/columns';
import type { Change, Prepared, Query } from './record/types';
import { type ConventionColumns, type ConventionRow, type ConventionTable, localSchema } from './schema';

interface ConventionRows {
  query(...clauses: Clause[]): Query<ConventionColumns>;
  prepareCreate(fill: Change<ConventionColumns>): Prepared;
}

/** The rows of a table that is only known by name. They have at least the columns that all synced tables share. */
export const conventionRows = (table: ConventionTable) => database.get(table) as unknown as ConventionRows;

/** The record's id, whose column has another name in each table. */
export const getRecordId = (table: ConventionTable, row: ConventionRow): string =>
  row[toPropertyName(localSchema.tables[table].idColumn) as 'payload'];

/** All rows of these records, tombstones included. Two rows of one record can arise. */
export async function fetchRowsOf(table: ConventionTable, ids: readonly string[]): Promise<ConventionRow[]> {
  if (ids.length === 0) return [];
  const { idColumn } = localSchema.tables[table];
  return conventionRows(table)
    .query(where(idColumn, 'in', ids))
    .fetch();
}

/** One row of each of these records. The caller names the type of the rows. */
export async function getRowsByIds<TableRow extends ConventionRow = ConventionRow>(
  table: ConventionTable,
  ids: readonly string[],
): Promise<Map<string, TableRow>> {
  const rows = await fetchRowsOf(table, ids);
  return new Map(rows.map((row) => [getRecordId(table, row), row as TableRow]));
}
