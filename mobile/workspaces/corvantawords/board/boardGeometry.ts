import { BOARD_SIZE } from '@corvanta/shared/src/games/words/wordRules';

/** The board's place in the window. */
export interface BoardGeometry {
  x: number;
  y: number;
  size: number;
}

export interface BoardZoom {
  scale: number;
  tx: number;
  ty: number;
}

export const MAX_SCALE = 2.6;
const EDGE = 8;
const GAP = 4;

export function clampScale(scale: number): number {
  'worklet';
  return Math.min(MAX_SCALE, Math.max(1, scale));
}

/** A zoomed board always fills its frame. */
export function clampTranslate(translation: number, scale: number, size: number): number {
  'worklet';
  const most = ((scale - 1) * size) / 2;
  return Math.min(most, Math.max(-most, translation));
}

/** The cell under a point of the window, or null beside the board. */
export function screenToCell(x: number, y: number, geometry: BoardGeometry, zoom: BoardZoom) {
  'worklet';
  const { size } = geometry;
  const left = x - geometry.x;
  const top = y - geometry.y;
  if (size <= 0 || left < 0 || top < 0 || left >= size || top >= size) return null;
  const half = size / 2;
  const cell = size / BOARD_SIZE;
  const col = Math.floor(((left - half - zoom.tx) / zoom.scale + half) / cell);
  const row = Math.floor(((top - half - zoom.ty) / zoom.scale + half) / cell);
  return row >= 0 && col >= 0 && row < BOARD_SIZE && col < BOARD_SIZE ? { row, col } : null;
}

/** Where the middle of a cell is in the window. */
export function cellCenterToScreen(row: number, col: number, geometry: BoardGeometry, zoom: BoardZoom) {
  'worklet';
  const half = geometry.size / 2;
  const cell = geometry.size / BOARD_SIZE;
  return {
    x: geometry.x + half + zoom.tx + ((col + 0.5) * cell - half) * zoom.scale,
    y: geometry.y + half + zoom.ty + ((row + 0.5) * cell - half) * zoom.scale,
  };
}

/** Where a bubble stands beside a cell: at its right and above it, as far as there is room. */
export function placeBubble(
  cell: { row: number; col: number },
  bubble: { width: number; height: number },
  size: number,
  { scale, tx, ty }: BoardZoom,
) {
  'worklet';
  const half = size / 2;
  const side = size / BOARD_SIZE;
  const right = half + tx + ((cell.col + 1) * side - half) * scale;
  const left = half + tx + (cell.col * side - half) * scale;
  const top = half + ty + (cell.row * side - half) * scale;
  const bottom = top + side * scale;
  const x = right + GAP + bubble.width <= size - EDGE ? right + GAP : left - GAP - bubble.width;
  const y = top - GAP - bubble.height >= EDGE ? top - GAP - bubble.height : bottom + GAP;
  return {
    x: Math.min(Math.max(x, EDGE), Math.max(EDGE, size - EDGE - bubble.width)),
    y: Math.min(Math.max(y, EDGE), Math.max(EDGE, size - EDGE - bubble.height)),
  };
}
