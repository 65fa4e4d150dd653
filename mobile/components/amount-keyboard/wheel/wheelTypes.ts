import type { ReactNode } from 'react';

export const WHEEL_TYPE = {
  regular: { number: 24, unit: 16, markColumn: 84, maxMarks: 2 },
  compact: { number: 22, unit: 14, markColumn: 46, maxMarks: 1 },
} as const;

export type WheelSize = keyof typeof WHEEL_TYPE;

export const WHEEL_ROW_HEIGHT = 36;
/** People's larger letters would burst the rows. */
export const LARGEST_LETTERS = 1.1;

/** A row as the wheel draws it. */
export interface DrawnWheelRow {
  key: string;
  label: string;
  marks?: readonly ReactNode[] | undefined;
}

/** A digit's width as a part of its height. */
const DIGIT = 0.62;

interface Room {
  width: number;
  unitWidth: number;
  size: WheelSize;
}

/** Which marks fit beside the widest number. The number comes first: some phones have room for fewer, or for none. */
export function marksThatFit(
  rows: readonly DrawnWheelRow[],
  { width, unitWidth, size }: Room,
): WheelSize | null {
  if (!rows.some((row) => row.marks?.length)) return null;
  if (width === 0) return size; // not laid out yet
  const longest = Math.max(...rows.map(({ label }) => label.length));
  const room = width - unitWidth - longest * DIGIT * LARGEST_LETTERS * WHEEL_TYPE[size].number;
  const sizes = [size, 'compact'] as const;
  return sizes.find((marks) => WHEEL_TYPE[marks].markColumn <= room) ?? null;
}

/** As many of the row's marks as the wheel has room for. */
export const visibleMarks = <Mark>(row: { marks?: readonly Mark[] | undefined }, size: WheelSize) =>
  (row.marks ?? []).slice(0, WHEEL_TYPE[size].maxMarks);
