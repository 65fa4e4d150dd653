import type { ReactNode } from 'react';

export const WHEEL_TYPE = {
  regular: { number: 24, unit: 16, markColumn: 84, maxMarks: 2 },
  compact: { number: 22, unit: 14, markColumn: 46, maxMarks: 1 },
} as const;

export type WheelSize = keyof typeof WHEEL_TYPE;

export const WHEEL_ROW_HEIGHT = 36;

/** A row as the wheel draws it. */
export interface DrawnWheelRow {
  key: string;
  label: string;
  marks?: readonly ReactNode[] | undefined;
}

/** As many of the row's marks as the wheel has room for. */
export const visibleMarks = <Mark>(row: { marks?: readonly Mark[] | undefined }, size: WheelSize) =>
  (row.marks ?? []).slice(0, WHEEL_TYPE[size].maxMarks);
