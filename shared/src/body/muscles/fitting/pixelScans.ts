/*
 * Finds landmarks of a body by counting pixels in rows and columns. The caller's test decides what
 * belongs to the body, so the scans work for different kinds of background. The bounds come first,
 * since the searches for shoulders and legs look only in bands given as shares of them. Where a
 * search finds nothing clear it answers with a usual place, while the bounds are null.
 */
import { clamp } from '../../../utils/clamp.ts';

export interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Red, green, blue and alpha of a pixel that belongs to what is looked for. */
export type ContentTest = (red: number, green: number, blue: number, alpha: number) => boolean;
type PixelBytes = ArrayLike<number>;

/** Fewer pixels in a line than this share of it are dust. */
const DUST = 0.004;

/**
 * The place is a byte offset, four to a pixel. Bytes past the end read as 0.
 */
const readAt = (pixels: PixelBytes, at: number, isContent: ContentTest) =>
  isContent(pixels[at] ?? 0, pixels[at + 1] ?? 0, pixels[at + 2] ?? 0, pixels[at + 3] ?? 0);

/** What a picture shows, without dust around it. */
export function findPixelBounds(
  pixels: PixelBytes,
  width: number,
  height: number,
  isContent: ContentTest,
  region: Bounds = { x: 0, y: 0, width, height },
): Bounds | null {
  const [left, right] = [
    Math.max(0, Math.floor(region.x)),
    Math.min(width, Math.ceil(region.x + region.width)),
  ];
  const [top, bottom] = [
    Math.max(0, Math.floor(region.y)),
    Math.min(height, Math.ceil(region.y + region.height)),
  ];
  // A region wholly outside the picture would give a negative length, which a typed array refuses
  // with an error.
  const columns = new Uint32Array(Math.max(0, right - left));
  const rows = new Uint32Array(Math.max(0, bottom - top));
  for (let y = top; y < bottom; y += 1)
    for (let x = left; x < right; x += 1)
      if (readAt(pixels, (y * width + x) * 4, isContent)) {
        columns[x - left] = (columns[x - left] ?? 0) + 1;
        rows[y - top] = (rows[y - top] ?? 0) + 1;
      }
  // A column is judged by the region's height and a row by its width: 1000 pixels need 4, and
  // short lines still need 2.
  const isFull = (length: number) => (count: number) => count >= Math.max(2, Math.round(length * DUST));
  const [inColumn, inRow] = [isFull(region.height), isFull(region.width)];
  const [firstColumn, lastColumn] = [columns.findIndex(inColumn), columns.findLastIndex(inColumn)];
  const [firstRow, lastRow] = [rows.findIndex(inRow), rows.findLastIndex(inRow)];
  // Both must be found. A line one pixel high can fill its row, yet leaves just 1 in each column,
  // so it counts as nothing.
  if (firstColumn < 0 || firstRow < 0) return null;
  return {
    x: left + firstColumn,
    y: top + firstRow,
    width: lastColumn - firstColumn + 1,
    height: lastRow - firstRow + 1,
  };
}

/** Where a body first gets as wide as its shoulders. */
const SHOULDERS = { from: 0.08, to: 0.36, share: 0.72, otherwise: 0.55 };

export function findShoulderY(
  pixels: PixelBytes,
  width: number,
  { y: top, height }: Bounds,
  isContent: ContentTest,
): number {
  const first = top + Math.round(height * SHOULDERS.from);
  const count = top + Math.round(height * SHOULDERS.to) - first + 1;
  const spans = Array.from({ length: count }, (_, index) => {
    const start = (first + index) * width;
    // A span runs from the first to the last content in the row, so gaps between arms and trunk
    // are included.
    let [left, right] = [-1, -2];
    for (let x = 0; x < width; x += 1)
      if (readAt(pixels, (start + x) * 4, isContent)) {
        if (left < 0) left = x;
        right = x;
      }
    return left < 0 ? 0 : right - left + 1;
  });
  // Averaging up to five rows keeps a single ragged row from passing as the shoulders. At the ends
  // of the band fewer rows are averaged.
  const smooth = spans.map((_, index) => {
    const near = spans.slice(Math.max(0, index - 2), index + 3);
    return near.reduce((sum, span) => sum + span, 0) / near.length;
  });
  const least = Math.max(...smooth) * SHOULDERS.share;
  // The width has to rise past the limit, so a band that starts wide gives no answer here. Neither
  // does an empty one, whose limit is 0.
  const at = smooth.findIndex(
    (span, index) => index > 0 && span >= least && (smooth[index - 1] ?? 0) < least,
  );
  // For a body 1000 high from row 0, the band starts at row 80 and has 281 rows, so the usual
  // place is row 235.
  return first + (at < 0 ? Math.round(count * SHOULDERS.otherwise) : at);
}

const LEGS = { from: 0.48, to: 0.72, otherwise: 0.6, gap: 0.012, rows: 4 };

/** Where the legs part. */
export function findLegSplitY(
  pixels: PixelBytes,
  width: number,
  { x, y: top, width: across, height }: Bounds,
  isContent: ContentTest,
): number {
  const middle = Math.round(x + across / 2);
  // A body 500 wide needs 6 clear pixels on either side of its middle column, 13 in all.
  const half = Math.max(2, Math.round(across * LEGS.gap));
  const isOpen = (row: number) => {
    for (let column = middle - half; column <= middle + half; column += 1)
      if (readAt(pixels, (row * width + column) * 4, isContent)) return false;
    return true;
  };
  let open = 0;
  for (let row = top + Math.round(height * LEGS.from); row <= top + Math.round(height * LEGS.to); row += 1) {
    // A filled row starts the count again, so a small hole in the body is not taken for the
    // parting of the legs.
    open = isOpen(row) ? open + 1 : 0;
    if (open === LEGS.rows) return row - LEGS.rows + 1;
  }
  return top + Math.round(height * LEGS.otherwise);
}

const MARGIN = 0.008;

/** A little more on every side, as far as the picture goes. */
export function expandBounds(
  { x, y, width, height }: Bounds,
  imageWidth: number,
  imageHeight: number,
): Bounds {
  const [aside, above] = [width, height].map((length) => Math.max(1, Math.round(length * MARGIN))) as [
    number,
    number,
  ];
  const [left, top] = [Math.max(0, x - aside), Math.max(0, y - above)];
  // Sizes are taken from the edges after cutting, so margin lost on the left is not added on the
  // right.
  return {
    x: left,
    y: top,
    width: clamp(x + width + aside, 0, imageWidth) - left,
    height: clamp(y + height + above, 0, imageHeight) - top,
  };
}

/** The runs of a row in which something holds, from their first place to their last. */
export function rowSpans(row: number, width: number, holds: (x: number, y: number) => boolean) {
  const spans: { from: number; to: number }[] = [];
  let from = -1;
  // The loop goes one step past the row to close a run that touches the right edge. The test is
  // not asked about that place.
  for (let x = 0; x <= width; x += 1) {
    const isIn = x < width && holds(x, row);
    if (isIn && from < 0) from = x;
    if (!isIn && from >= 0) {
      spans.push({ from, to: x - 1 });
      from = -1;
    }
  }
  return spans;
}
