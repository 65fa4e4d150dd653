import type { ReservedRegion } from './duoTypes';

type Width = number | `${number}%`;

export interface ColumnWidths<First = Width> {
  first: First;
  second: Width;
  /** The gap between the first column's end and the second one's start. */
  secondInset: number;
}

const NARROWEST_COLUMN = 280;
const FIRST_SHARE = 0.42;
const WIDEST_FIRST = 440;

/** Splits a body in two at the fold that crosses it, else into a list column and a wider one beside it. */
export function columnWidths(
  twoColumn: boolean,
  bodyWidth: number,
  reserved: readonly ReservedRegion[],
  gap: number,
): ColumnWidths {
  if (!twoColumn) return { first: bodyWidth || '100%', second: bodyWidth || '100%', secondInset: 0 };
  if (bodyWidth <= 0) return { first: '50%', second: '50%', secondInset: 0 };

  const fold = reserved.find(
    ({ left, width }) => left >= NARROWEST_COLUMN && bodyWidth - left - width >= NARROWEST_COLUMN,
  );
  const first = fold?.left ?? Math.min(WIDEST_FIRST, Math.round(bodyWidth * FIRST_SHARE));
  const secondInset = fold?.width ?? gap;
  return { first, second: Math.max(0, bodyWidth - first - secondInset), secondInset };
}
