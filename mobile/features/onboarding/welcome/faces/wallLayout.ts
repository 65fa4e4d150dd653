import type { WelcomeFace } from './loadWelcomeFaces';

/** Around each face, so that neighbours never touch. */
export const RING = 4;
const GAP = 12;
const LARGEST = 60;
const SMALLEST = 34;
const THREE_ROWS = 190;
const OUTER_SIZE = 0.84;
const SPEEDS = [14, 10, 17];

export interface WallRow {
  faces: readonly WelcomeFace[];
  size: number;
  top: number;
  leftward: boolean;
  /** In points each second. */
  speed: number;
  stagger: number;
}

/** Rows of faces that fill the height. Where there is no room for one, there are none. */
export function layOutWall(faces: readonly WelcomeFace[], width: number, height: number): WallRow[] {
  const count = height >= THREE_ROWS ? 3 : 2;
  const band = (height - GAP * (count - 1)) / count;
  const size = Math.min(LARGEST, band - RING);
  if (size < SMALLEST) return [];
  const middle = Math.floor(count / 2);
  const slot = size + RING + GAP;
  // With enough faces, nobody is in two rows.
  const isSplit = Math.floor(faces.length / count) * slot >= width + slot;
  return Array.from({ length: count }, (_, row) => {
    const ownSize = row === middle ? size : OUTER_SIZE * size;
    const first = Math.round((faces.length / count) * row);
    return {
      faces: isSplit
        ? faces.filter((_face, place) => place % count === row)
        : [...faces.slice(first), ...faces.slice(0, first)],
      size: ownSize,
      top: row * (band + GAP) + (band - ownSize - RING) / 2,
      leftward: row !== middle,
      speed: SPEEDS[row] ?? 10,
      stagger: row === middle ? -(ownSize + GAP) / 2 : 0,
    };
  });
}

/** One slot of a row: the face, its ring and the gap after it. */
export const slotOf = (size: number) => size + RING + GAP;
