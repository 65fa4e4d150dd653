import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { BoardTile, Placement, ScoredWord } from '@corvanta/shared/src/games/words/WordGame';
import {
  BINGO_BONUS,
  BOARD_SIZE,
  CENTER,
  isOnBoard,
  type Premium,
  premiumAt,
  RACK_SIZE,
  tilePoints,
} from '@corvanta/shared/src/games/words/wordRules';

export interface Play {
  score: number;
  words: ScoredWord[];
  isBingo: boolean;
}

type Tile = Pick<BoardTile, 'letter' | 'points'> & { isNew: boolean };

/** What a new tile does on a premium cell. */
export const LETTER_TIMES = { TL: 3, DL: 2, TW: 1, DW: 1 } satisfies Record<Premium, number>;
export const WORD_TIMES = { TL: 1, DL: 1, TW: 3, DW: 2 } satisfies Record<Premium, number>;

/** The words that tiles make on a board and what they bring, or why they can't lie there. */
export function readPlay(
  board: readonly BoardTile[],
  placements: readonly Placement[],
  isWord: (word: string) => boolean,
): Play | { reason: Phrase; word?: string } {
  const tiles = new Map<number, Tile>(
    board.map((tile) => [cellOf(tile.row, tile.col), { ...tile, isNew: false }]),
  );
  for (const { row, col, letter, isBlank } of placements) {
    if (!isOnBoard(row, col) || tiles.has(cellOf(row, col))) return { reason: phrase('This cell is taken.') };
    tiles.set(cellOf(row, col), { letter, points: tilePoints(letter, isBlank), isNew: true });
  }
  const [first] = placements;
  if (!first) return { reason: phrase('Put a letter on the board first.') };
  const isRow = placements.every(({ row }) => row === first.row);
  if (!isRow && placements.some(({ col }) => col !== first.col)) {
    return { reason: phrase('All letters must lie in one line.') };
  }
  const along = (row: number, col: number, isAcross: boolean) => readWord(tiles, row, col, isAcross);
  const main = along(first.row, first.col, isRow);
  if (placements.some(({ row, col }) => !main.cells.includes(cellOf(row, col)))) {
    return { reason: phrase('There is a gap between your letters.') };
  }
  const crossing = placements.map(({ row, col }) => along(row, col, !isRow));
  const formed = [main, ...crossing].filter(({ cells }) => cells.length > 1);
  if (board.length === 0) {
    if (!tiles.has(cellOf(CENTER, CENTER))) return { reason: phrase('The first word covers the star.') };
    if (placements.length < 2) return { reason: phrase('The first word has two letters or more.') };
  } else if (!formed.some(({ cells }) => cells.some((cell) => tiles.get(cell)?.isNew === false))) {
    return { reason: phrase('Your word must touch one on the board.') };
  }
  const unknown = formed.find(({ word }) => !isWord(word));
  if (unknown) {
    return { reason: phrase('{word} isn’t in our dictionary.', { word: unknown.word }), word: unknown.word };
  }
  const isBingo = placements.length === RACK_SIZE;
  return {
    words: formed.map(({ word, score }) => ({ word, score })),
    score: formed.reduce((sum, { score }) => sum + score, isBingo ? BINGO_BONUS : 0),
    isBingo,
  };
}

export const cellOf = (row: number, col: number) => row * BOARD_SIZE + col;

/** The whole word that runs through a cell. */
function readWord(tiles: ReadonlyMap<number, Tile>, row: number, col: number, isAcross: boolean) {
  const at = (step: number) => (isAcross ? [row, col + step] : [row + step, col]) as [number, number];
  const has = (step: number) => isOnBoard(...at(step)) && tiles.has(cellOf(...at(step)));
  let step = 0;
  while (has(step - 1)) step -= 1;
  const cells: number[] = [];
  let [word, sum, times] = ['', 0, 1];
  for (; has(step); step += 1) {
    const cell = cellOf(...at(step));
    const tile = tiles.get(cell);
    if (!tile) break;
    const premium = tile.isNew ? premiumAt(...at(step)) : null;
    cells.push(cell);
    word += tile.letter;
    sum += tile.points * (premium ? LETTER_TIMES[premium] : 1);
    times *= premium ? WORD_TIMES[premium] : 1;
  }
  return { cells, word, score: sum * times };
}
