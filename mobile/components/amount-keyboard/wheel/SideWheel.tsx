import { useMemo, useState } from 'react';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { NativeWheel } from './NativeWheel';
import { WHEEL_MARKS, type WheelMarkId } from './wheelMarks';
import type { DrawnWheelRow, WheelSize } from './wheelTypes';

export interface WheelRow<Value> {
  key: string;
  label: string;
  marks?: readonly WheelMarkId[] | undefined;
  value: Value;
}

/** One wheel of those that make up a value. */
export interface WheelSide<Value> {
  rows: readonly WheelRow<Value>[];
  onPick: (value: Value) => void;
  selectedKey: string;
  isUnpicked?: boolean | undefined;
  unit?: string | undefined;
  accessibilityLabel: string;
  accessibilityUnit?: string | undefined;
}

interface SideWheelProps<Value> {
  side: WheelSide<Value>;
  size: WheelSize;
  height: number;
  colors: ThemeColors;
}

export function SideWheel<Value>({ side, size, height, colors }: SideWheelProps<Value>) {
  const { rows, onPick, ...labels } = side;
  return (
    <NativeWheel
      {...labels}
      {...{ size, height, colors }}
      rows={useDrawnRows(rows)}
      onSelect={(index) => {
        const row = rows[index];
        if (row) onPick(row.value);
      }}
    />
  );
}

/** New rows with the same content keep the old list, so that the wheel isn't laid out again. */
function useDrawnRows(rows: readonly WheelRow<unknown>[]): readonly DrawnWheelRow[] {
  const [kept, setKept] = useState(rows);
  if (!haveSameContent(kept, rows)) setKept(rows);
  return useMemo(
    () =>
      kept.map(({ key, label, marks }) => ({
        key,
        label,
        ...(marks?.length && { marks: marks.map((id) => WHEEL_MARKS[id]) }),
      })),
    [kept],
  );
}

const haveSameContent = (a: readonly WheelRow<unknown>[], b: readonly WheelRow<unknown>[]) =>
  a === b ||
  (a.length === b.length &&
    a.every((row, index) => {
      const other = b[index];
      return row.key === other?.key && row.label === other.label && row.marks?.join() === other.marks?.join();
    }));
