import { isRecord } from '../../utils/isRecord.ts';

export type TileSize = 'icon' | 'small' | 'medium' | 'large';

export interface SquadTile {
  type: 'squad';
  /** The squad's id. */
  id: string;
  size: TileSize;
}

export const GRID_COLUMNS = 4;

/** How many cells each size covers. No tile is wider than the grid. */
export const TILE_SPANS: Record<TileSize, { cols: number; rows: number }> = {
  icon: { cols: 1, rows: 1 },
  small: { cols: 2, rows: 2 },
  medium: { cols: 4, rows: 2 },
  large: { cols: 4, rows: 4 },
};

const SIZES = Object.keys(TILE_SPANS) as TileSize[];

export interface GridMetrics {
  paddingX: number;
  cellWidth: number;
  cellHeight: number;
  iconSize: number;
  /** From the top of a cell to its icon. */
  iconTop: number;
  /** How far a widget reaches beyond the icons it lines up with. */
  overhang: number;
  iconRadius: number;
  widgetRadius: number;
}

export function gridMetrics(width: number): GridMetrics {
  const paddingX = 16;
  const cellWidth = (width - 2 * paddingX) / GRID_COLUMNS;
  const iconSize = Math.round(Math.min(66, Math.max(54, 0.69 * cellWidth)));
  return {
    paddingX,
    cellWidth,
    cellHeight: iconSize + 34,
    iconSize,
    iconTop: 6,
    overhang: 5,
    iconRadius: Math.round(0.225 * iconSize),
    widgetRadius: 22,
  };
}

export interface TileCell {
  col: number;
  row: number;
}

export interface TileFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where a tile lies whose upper left cell this is. */
export function tileFrame(
  { size }: Pick<SquadTile, 'size'>,
  { col, row }: TileCell,
  grid: GridMetrics,
): TileFrame {
  const { paddingX, cellWidth, cellHeight, iconSize, iconTop, overhang } = grid;
  const [x, y] = [paddingX + col * cellWidth, row * cellHeight];
  if (size === 'icon') return { x, y, width: cellWidth, height: cellHeight };
  const { cols, rows } = TILE_SPANS[size];
  return {
    x: x + (cellWidth - iconSize) / 2 - overhang,
    y: y + iconTop - overhang,
    width: (cols - 1) * cellWidth + iconSize + 2 * overhang,
    height: (rows - 1) * cellHeight + iconSize + 2 * overhang - 6,
  };
}

/** Gives each tile the first place that is free, so that a later icon fills a hole that a widget left. */
export function packTiles(tiles: readonly SquadTile[]): { cells: Record<string, TileCell>; rows: number } {
  const taken: boolean[][] = [];
  const cells: Record<string, TileCell> = {};
  let rowCount = 0;
  for (const { id, size } of tiles) {
    const { cols, rows } = TILE_SPANS[size];
    const block = (row: number, col: number) =>
      Array.from({ length: cols * rows }, (_none, index) => ({
        row: row + Math.floor(index / cols),
        col: col + (index % cols),
      }));
    const cell = firstFree(cols, (row, col) => block(row, col).every((one) => !taken[one.row]?.[one.col]));
    for (const { row, col } of block(cell.row, cell.col)) (taken[row] ??= [])[col] = true;
    cells[id] = cell;
    rowCount = Math.max(rowCount, cell.row + rows);
  }
  return { cells, rows: rowCount };
}

function firstFree(cols: number, isFree: (row: number, col: number) => boolean): TileCell {
  const step = cols === 1 ? 1 : 2;
  for (let row = 0; ; row += 1) {
    for (let col = 0; col + cols <= GRID_COLUMNS; col += step) if (isFree(row, col)) return { col, row };
  }
}

const toTile = (id: string, size: TileSize): SquadTile => ({ type: 'squad', id, size });

/** A layout with each of these squads once: those that are gone leave it, and new ones come last. */
export function reconcileTiles(tiles: readonly SquadTile[], squadIds: readonly string[]): SquadTile[] {
  const known = new Map<string, SquadTile>();
  for (const tile of tiles) if (squadIds.includes(tile.id) && !known.has(tile.id)) known.set(tile.id, tile);
  for (const id of squadIds) if (!known.has(id)) known.set(id, toTile(id, 'icon'));
  return [...known.values()];
}

export interface SquadTileSummary {
  id: string;
  unread: number;
  activeToday: number;
  gains: number;
  isHomeTeam: boolean;
}

/** The layout of somebody who has arranged nothing yet: the liveliest squads are widgets. */
export function defaultTiles(squads: readonly SquadTileSummary[]): SquadTile[] {
  const score = ({ unread, activeToday, gains, isHomeTeam }: SquadTileSummary) =>
    unread * 3 + activeToday * 2 + (gains > 0 ? 1 : 0) - (isHomeTeam ? 5 : 0);
  const [first, ...next] = squads.toSorted((one, other) => score(other) - score(one)).slice(0, 3);
  if (!first) return [];
  const others = squads.filter((squad) => squad !== first);
  return [
    toTile(first.id, 'small'),
    ...others.filter((squad) => next.includes(squad)).map(({ id }) => toTile(id, 'small')),
    ...others.filter((squad) => !next.includes(squad)).map(({ id }) => toTile(id, 'icon')),
  ];
}

export const writeTiles = (tiles: readonly SquadTile[]): string => JSON.stringify({ v: 1, tiles });

/** Reads a stored layout. Null for what is none; an entry that can't be read is left out. */
export function parseTiles(text: string | null | undefined): SquadTile[] | null {
  const layout = readJson(text);
  if (!isRecord(layout) || layout.v !== 1 || !Array.isArray(layout.tiles)) return null;
  const tiles = new Map<string, SquadTile>();
  const take = (id: unknown, size: TileSize) => {
    if (typeof id !== 'string' || !id || tiles.has(id)) return false;
    tiles.set(id, toTile(id, size));
    return true;
  };
  for (const entry of layout.tiles as unknown[]) {
    if (!isRecord(entry) || typeof entry.id !== 'string' || !entry.id || tiles.has(entry.id)) continue;
    const size = SIZES.find((one) => one === entry.size);
    if (!size) continue;
    if (entry.type === 'squad') take(entry.id, size);
    // Several squads in one tile lie beside each other now, the first as large as the tile was.
    if (entry.type === 'stack' && Array.isArray(entry.squadIds)) {
      let next = size;
      for (const id of entry.squadIds as unknown[]) if (take(id, next)) next = 'icon';
    }
  }
  return [...tiles.values()];
}

function readJson(text: string | null | undefined): unknown {
  try {
    return text ? (JSON.parse(text) as unknown) : null;
  } catch {
    return null;
  }
}

export interface TileBox extends TileFrame {
  /** As wide as the grid: a tile comes before or after it by its upper and lower half. */
  wide: boolean;
}

const BOTTOM_EDGE = 8;

/** The place in the order at which a dragged tile would land. -1 where there is none. Runs on the UI thread. */
export function dropTargetIndex(
  boxes: readonly TileBox[],
  from: number,
  x: number,
  y: number,
  contentHeight: number,
): number {
  'worklet';
  for (let index = 0; index < boxes.length; index += 1) {
    const box = boxes[index];
    if (!box || index === from) continue;
    if (x < box.x || x > box.x + box.width || y < box.y || y > box.y + box.height) continue;
    const isPast = box.wide ? y > box.y + box.height / 2 : x > box.x + box.width / 2;
    return index + (isPast ? 1 : 0) - (from < index ? 1 : 0);
  }
  return boxes.length > 0 && y > contentHeight - BOTTOM_EDGE ? boxes.length - 1 : -1;
}
