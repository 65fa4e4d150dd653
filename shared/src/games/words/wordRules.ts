export type Premium = 'TW' | 'DW' | 'TL' | 'DL';

/** Rows and columns are numbered from 0, from the top left. */
export const BOARD_SIZE = 15;
export const CENTER = 7;
export const RACK_SIZE = 7;
/** For a play that empties a full rack. */
export const BINGO_BONUS = 50;

/** A tile without a letter, also once it stands for one on somebody's rack. */
export const BLANK = '?';
/** What a blank can stand for. */
export const ALPHABET: readonly string[] = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'.split('');

const TILES: readonly (readonly [letter: string, points: number, count: number])[] = [
  ['A', 1, 9],
  ['B', 3, 2],
  ['C', 3, 2],
  ['D', 2, 4],
  ['E', 1, 12],
  ['F', 4, 2],
  ['G', 2, 3],
  ['H', 4, 2],
  ['I', 1, 9],
  ['J', 8, 1],
  ['K', 5, 1],
  ['L', 1, 4],
  ['M', 3, 2],
  ['N', 1, 6],
  ['O', 1, 8],
  ['P', 3, 2],
  ['Q', 10, 1],
  ['R', 1, 6],
  ['S', 1, 4],
  ['T', 1, 6],
  ['U', 1, 4],
  ['V', 4, 2],
  ['W', 4, 2],
  ['X', 8, 1],
  ['Y', 4, 2],
  ['Z', 10, 1],
  [BLANK, 0, 2],
];

export const TILE_POINTS: ReadonlyMap<string, number> = new Map(
  TILES.map(([letter, points]) => [letter, points]),
);
/** How many of each tile a full bag holds. */
export const TILE_DISTRIBUTION: ReadonlyMap<string, number> = new Map(
  TILES.map(([letter, , count]) => [letter, count]),
);

/** What a tile is worth. A blank is worth nothing, whatever it stands for. */
export const tilePoints = (letter: string, isBlank = false): number =>
  isBlank ? 0 : (TILE_POINTS.get(letter.toUpperCase()) ?? 0);

/** One cell of each kind; the rest of the board mirrors them. */
const SEEDS: readonly (readonly [kind: Premium, cells: readonly (readonly [row: number, col: number])[]])[] =
  [
    [
      'TW',
      [
        [0, 0],
        [0, 7],
      ],
    ],
    [
      'DW',
      [
        [1, 1],
        [2, 2],
        [3, 3],
        [4, 4],
        [7, 7],
      ],
    ],
    [
      'TL',
      [
        [1, 5],
        [5, 5],
      ],
    ],
    [
      'DL',
      [
        [0, 3],
        [2, 6],
        [3, 7],
        [6, 6],
      ],
    ],
  ];

const premiums: ReadonlyMap<number, Premium> = new Map(
  SEEDS.flatMap(([kind, cells]) =>
    cells.flatMap(([row, col]) => symmetries(row, col).map((cell) => [cell, kind] as const)),
  ),
);

/** What a cell does for a new tile: null for a plain one, and off the board. */
export const premiumAt = (row: number, col: number): Premium | null =>
  isOnBoard(row, col) ? (premiums.get(row * BOARD_SIZE + col) ?? null) : null;

export const isOnBoard = (row: number, col: number) =>
  Number.isInteger(row) &&
  Number.isInteger(col) &&
  row >= 0 &&
  col >= 0 &&
  row < BOARD_SIZE &&
  col < BOARD_SIZE;

/** The cells that look like this one when the board is turned or mirrored. */
function symmetries(row: number, col: number): number[] {
  const last = BOARD_SIZE - 1;
  const images = [
    [row, col],
    [last - row, col],
    [row, last - col],
    [last - row, last - col],
  ] as const;
  return images.flatMap(([r, c]) => [r * BOARD_SIZE + c, c * BOARD_SIZE + r]);
}
