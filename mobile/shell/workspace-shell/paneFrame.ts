import type { DimensionValue } from 'react-native';
import type { ColumnWidths } from '#/components/two-pane/columnWidths';

export interface PaneFrame {
  left: DimensionValue;
  width: DimensionValue;
}

interface PaneFrameOptions {
  key: string;
  /** The selected pane, and the one that keeps the first column if any does. */
  tab: string;
  leading: string | undefined;
  /** Of the whole area; 0 until it has been measured. */
  width: number;
  columns: ColumnWidths;
}

/** Where a pane stands: alone, or in one of two columns. */
export function paneFrame({ key, tab, leading, width, columns }: PaneFrameOptions): PaneFrame {
  if (key === leading) return { left: 0, width: columns.first };
  if (key !== tab || leading === undefined) return { left: 0, width: width || '100%' };
  const left = typeof columns.first === 'number' ? columns.first + columns.secondInset : columns.first;
  return { left, width: columns.second };
}
