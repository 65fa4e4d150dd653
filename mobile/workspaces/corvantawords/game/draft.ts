import type { Placement, WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK, BOARD_SIZE, RACK_SIZE } from '@corvanta/shared/src/games/words/wordRules';

export interface RackTile {
  id: string;
  letter: string;
}

/** A tile that lies on the board and hasn't been played. */
export interface PendingTile {
  id: string;
  /** "?" for a blank whose letter isn't chosen yet. */
  letter: string;
  isBlank: boolean;
  row: number;
  col: number;
}

export interface Draft {
  gameId: string;
  version: number;
  isYourTurn: boolean;
  /** All of the person's letters, in their own order. */
  tiles: readonly RackTile[];
  pending: readonly PendingTile[];
}

type Cell = Pick<PendingTile, 'row' | 'col'>;

const isAt =
  ({ row, col }: Cell) =>
  (other: Cell) =>
    other.row === row && other.col === col;

export const beginDraft = (game: WordsGame): Draft => ({
  gameId: game.gameId,
  version: game.version,
  isYourTurn: game.isYourTurn,
  tiles: toTiles([], game),
  pending: [],
});

/**
 * Goes on with a newer record of the game. What lies where somebody has played meanwhile goes back to the rack, and so does
 * all of it once the turn is over. Letters that are still there keep their places.
 */
export function followGame(draft: Draft, game: WordsGame): Draft {
  if (game.gameId !== draft.gameId) return beginDraft(game);
  const tiles = toTiles(draft.tiles, game);
  const isOver = (draft.isYourTurn && !game.isYourTurn) || game.status !== 'ACTIVE';
  const isKept = (tile: PendingTile) =>
    tiles.some(({ id }) => id === tile.id) && !game.board.some(isAt(tile));
  return {
    gameId: game.gameId,
    version: game.version,
    isYourTurn: game.isYourTurn,
    tiles,
    pending: isOver ? [] : draft.pending.filter(isKept),
  };
}

/** The same letters keep their ids, and new ones come last. */
function toTiles(before: readonly RackTile[], { rack, version }: WordsGame): RackTile[] {
  const left = [...rack];
  const kept = before.filter(({ letter }) => {
    const place = left.indexOf(letter);
    if (place < 0) return false;
    left.splice(place, 1);
    return true;
  });
  return [...kept, ...left.map((letter, index) => ({ id: `${version}-${index}-${letter}`, letter }))];
}

export const onRack = ({ tiles, pending }: Draft) =>
  tiles.filter(({ id }) => !pending.some((tile) => tile.id === id));

/** Lays a letter of the rack on a free cell, or moves one that lies on the board. */
export function layTile(draft: Draft, id: string, cell: Cell, board: readonly Cell[]): Draft {
  const tile = draft.tiles.find((one) => one.id === id);
  if (!tile || board.some(isAt(cell))) return draft;
  const earlier = draft.pending.find((one) => one.id === id);
  const others = draft.pending.filter((one) => one.id !== id);
  // Whatever lies there makes room.
  const rest = others.filter((one) => !isAt(cell)(one));
  const { row, col } = cell;
  const laid = { id, letter: earlier?.letter ?? tile.letter, isBlank: tile.letter === BLANK, row, col };
  return { ...draft, pending: [...rest, laid] };
}

export const takeBack = (draft: Draft, id: string): Draft => ({
  ...draft,
  pending: draft.pending.filter((tile) => tile.id !== id),
});

export const takeAllBack = (draft: Draft): Draft => ({ ...draft, pending: [] });

export const chooseLetter = (draft: Draft, id: string, letter: string): Draft => ({
  ...draft,
  pending: draft.pending.map((tile) => (tile.id === id ? { ...tile, letter } : tile)),
});

export const toPlacements = ({ pending }: Draft): Placement[] =>
  pending.map(({ row, col, letter, isBlank }) => ({ row, col, letter, isBlank }));

/** The last cell of the draft, in the direction of reading: there its word ends. */
export const draftAnchor = ({ pending }: Draft): Cell | undefined =>
  pending.toSorted((one, other) => one.row + one.col - other.row - other.col).at(-1);

/** The next cell that is free, to the right or down, for whoever types. */
export function nextFreeCell(from: Cell, isAcross: boolean, taken: readonly Cell[]): Cell | null {
  let cell = from;
  for (let step = 0; step < BOARD_SIZE; step += 1) {
    if (cell.row >= BOARD_SIZE || cell.col >= BOARD_SIZE) return null;
    if (!taken.some(isAt(cell))) return cell;
    cell = isAcross ? { row: cell.row, col: cell.col + 1 } : { row: cell.row + 1, col: cell.col };
  }
  return null;
}

/**
 * Whether tiles whose answer was lost have been played after all: they lie on the board. Gives the number of the move that
 * laid them.
 */
export function findPlayed(placements: readonly Placement[], { board }: WordsGame): number | undefined {
  const laid = placements.map((tile) =>
    board.find(
      (other) => isAt(tile)(other) && other.letter === tile.letter && other.isBlank === tile.isBlank,
    ),
  );
  const [first] = laid;
  return first && laid.length <= RACK_SIZE && laid.every((tile) => tile?.moveNumber === first.moveNumber)
    ? first.moveNumber
    : undefined;
}
