import type { Prepared } from './types';

/** With more changed rows than this, all queries read again, because checking them would take longer. */
const MOST_ROWS_TOLD_APART = 500;

/** What one write touched in one table. */
export interface TouchedRows {
  /** Null when there are too many to tell apart. */
  rowKeys: Set<string> | null;
  readonly properties: Set<string>;
  /** Rows were added or removed, so the changed columns alone don't tell which queries are affected. */
  membership: boolean;
}

/** The changes of one write. `everything` is set after SQL whose effects aren't known. */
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
