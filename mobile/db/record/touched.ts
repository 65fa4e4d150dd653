import type { Prepared } from './types';

/** Of more rows than this, asking who shows or gains one costs more than reading again. */
const MOST_ROWS_TOLD_APART = 500;

/** What one write touched in one table. */
export interface TouchedRows {
  /** Null when there are too many to tell apart. */
  rowKeys: Set<string> | null;
  readonly properties: Set<string>;
  /** Rows came or went, so that columns alone do not tell who is concerned. */
  membership: boolean;
}

/** What one write touched; `everything` after SQL that nobody has read. */
export interface Touched {
  readonly tables: Map<string, TouchedRows>;
  everything: boolean;
}

export const nothingTouched = (): Touched => ({ tables: new Map(), everything: false });

export function noteTouched(touched: Touched, prepared: readonly Prepared[]): void {
  for (const { table, rowKey, change, values } of prepared) {
    let rows = touched.tables.get(table);
    if (!rows) {
      rows = { rowKeys: new Set(), properties: new Set(), membership: false };
      touched.tables.set(table, rows);
    }
    rows.rowKeys?.add(rowKey);
    if (rows.rowKeys && rows.rowKeys.size > MOST_ROWS_TOLD_APART) rows.rowKeys = null;
    if (change === 'update') for (const property in values) rows.properties.add(property);
    else rows.membership = true;
  }
}
