import type { BoardTile, Placement } from '@corvanta/shared/src/games/words/WordGame';
import {
  ALPHABET,
  BINGO_BONUS,
  BLANK,
  BOARD_SIZE,
  CENTER,
  premiumAt,
  RACK_SIZE,
  tilePoints,
} from '@corvanta/shared/src/games/words/wordRules';
import { cellOf, LETTER_TIMES, WORD_TIMES } from './readPlay.ts';
import { childOf, type WordTree } from './wordTree.ts';

const CELLS = BOARD_SIZE * BOARD_SIZE;
const ANY = (1 << ALPHABET.length) - 1;
const POINTS = ALPHABET.map((letter) => tilePoints(letter));
const indexOf = (letter: string) => ALPHABET.indexOf(letter);

const letterTimes = new Uint8Array(CELLS).fill(1);
const wordTimes = new Uint8Array(CELLS).fill(1);
for (let cell = 0; cell < CELLS; cell += 1) {
  const premium = premiumAt(Math.floor(cell / BOARD_SIZE), cell % BOARD_SIZE);
  if (!premium) continue;
  letterTimes[cell] = LETTER_TIMES[premium];
  wordTimes[cell] = WORD_TIMES[premium];
}

export interface Search {
  tree: WordTree;
  board: readonly BoardTile[];
  rack: readonly string[];
  /** Words from rarer lists are unknown to whoever searches. */
  rarest: number;
  /** Called with each play's score. `read` gives its tiles, and works only during the call. */
  onPlay: (score: number, read: () => Placement[]) => void;
}

/**
 * Walks through every play that a rack allows: for each line, from each cell that a word may begin at, down the tree of
 * words. A blank is only taken where the letter itself is missing.
 */
export function findPlays({ tree, board, rack, rarest, onPlay }: Search) {
  const letters = new Int8Array(CELLS).fill(-1);
  const points = new Uint8Array(CELLS);
  for (const tile of board) {
    letters[cellOf(tile.row, tile.col)] = indexOf(tile.letter);
    points[cellOf(tile.row, tile.col)] = tile.points;
  }
  const left = new Uint8Array(ALPHABET.length);
  for (const letter of rack) if (letter !== BLANK) left[indexOf(letter)] = (left[indexOf(letter)] ?? 0) + 1;
  let blanks = rack.filter((letter) => letter === BLANK).length;

  const laidCells = new Uint8Array(RACK_SIZE);
  const laidLetters = new Uint8Array(RACK_SIZE);
  const laidBlanks = new Uint8Array(RACK_SIZE);
  let laid = 0;
  const read = (): Placement[] =>
    Array.from({ length: laid }, (_tile, index) => {
      const cell = laidCells[index] ?? 0;
      return {
        row: Math.floor(cell / BOARD_SIZE),
        col: cell % BOARD_SIZE,
        letter: ALPHABET[laidLetters[index] ?? 0] ?? '',
        isBlank: laidBlanks[index] === 1,
      };
    });

  for (const isAcross of [true, false]) {
    const step = isAcross ? 1 : BOARD_SIZE;
    const side = isAcross ? BOARD_SIZE : 1;
    const crossings = readCrossings(tree, letters, points, side, rarest);
    for (let line = 0; line < BOARD_SIZE; line += 1) {
      const start = line * side;
      const at = (place: number) => start + place * step;
      const isTaken = (place: number) => place >= 0 && place < BOARD_SIZE && (letters[at(place)] ?? -1) >= 0;
      // A new tile on one of these touches what lies there.
      const touches = Array.from({ length: BOARD_SIZE }, (_cell, place) =>
        board.length === 0
          ? at(place) === cellOf(CENTER, CENTER)
          : !isTaken(place) &&
            (isTaken(place - 1) || isTaken(place + 1) || (crossings.sums[at(place)] ?? -1) >= 0),
      );

      const extend = (
        place: number,
        node: number,
        sum: number,
        times: number,
        crossed: number,
        met: boolean,
      ) => {
        const cell = at(place);
        const isOver = place === BOARD_SIZE;
        const fixed = isOver ? -1 : (letters[cell] ?? -1);
        if (fixed >= 0) {
          const child = childOf(tree, node, fixed);
          if (child >= 0) extend(place + 1, child, sum + (points[cell] ?? 0), times, crossed, met);
          return;
        }
        const level = tree.level[node] ?? 0;
        if (met && laid > 0 && level > 0 && level <= rarest) {
          onPlay(sum * times + crossed + (laid === RACK_SIZE ? BINGO_BONUS : 0), read);
        }
        if (isOver || laid === rack.length) return;
        const crossing = crossings.sums[cell] ?? -1;
        let open = (tree.letters[node] ?? 0) & (crossings.letters[cell] ?? ANY);
        while (open) {
          const letter = 31 - Math.clz32(open);
          open &= ~(1 << letter);
          const isBlank = (left[letter] ?? 0) === 0;
          if (isBlank && blanks === 0) continue;
          const child = childOf(tree, node, letter);
          if ((tree.easiest[child] ?? 255) > rarest) continue;
          const worth = isBlank ? 0 : (POINTS[letter] ?? 0) * (letterTimes[cell] ?? 1);
          const wordTime = wordTimes[cell] ?? 1;
          if (isBlank) blanks -= 1;
          else left[letter] = (left[letter] ?? 0) - 1;
          laidCells[laid] = cell;
          laidLetters[laid] = letter;
          laidBlanks[laid] = isBlank ? 1 : 0;
          laid += 1;
          extend(
            place + 1,
            child,
            sum + worth,
            times * wordTime,
            crossed + (crossing < 0 ? 0 : (crossing + worth) * wordTime),
            met || touches[place] === true,
          );
          laid -= 1;
          if (isBlank) blanks += 1;
          else left[letter] = (left[letter] ?? 0) + 1;
        }
      };

      for (let first = 0; first < BOARD_SIZE; first += 1) {
        if (isTaken(first - 1)) continue;
        const touch = touches.indexOf(true, first);
        if (touch < 0) break;
        let needed = 1;
        for (let place = first; place < touch; place += 1) if (!isTaken(place)) needed += 1;
        if (needed <= rack.length) extend(first, 0, 0, 1, 0, false);
      }
    }
  }
}

/**
 * For each free cell the letters that make a word with its neighbours on the other axis, and what those neighbours are
 * worth: -1 where there are none.
 */
function readCrossings(tree: WordTree, letters: Int8Array, points: Uint8Array, side: number, rarest: number) {
  const allowed = new Int32Array(CELLS).fill(ANY);
  const sums = new Int16Array(CELLS).fill(-1);
  const isOver = (cell: number, next: number) =>
    next < 0 ||
    next >= CELLS ||
    (side === 1 && Math.floor(cell / BOARD_SIZE) !== Math.floor(next / BOARD_SIZE));
  for (let cell = 0; cell < CELLS; cell += 1) {
    if ((letters[cell] ?? -1) >= 0) continue;
    let before = cell;
    while (!isOver(before, before - side) && (letters[before - side] ?? -1) >= 0) before -= side;
    const after = cell + side;
    const hasAfter = !isOver(cell, after) && (letters[after] ?? -1) >= 0;
    if (before === cell && !hasAfter) continue;
    let sum = 0;
    let head = 0;
    for (let place = before; place !== cell; place += side) {
      sum += points[place] ?? 0;
      if (head >= 0) head = childOf(tree, head, letters[place] ?? 0);
    }
    const tail: number[] = [];
    for (
      let place = cell;
      !isOver(place, place + side) && (letters[place + side] ?? -1) >= 0;
      place += side
    ) {
      tail.push(letters[place + side] ?? 0);
      sum += points[place + side] ?? 0;
    }
    let mask = 0;
    for (let letter = 0; head >= 0 && letter < ALPHABET.length; letter += 1) {
      let node = childOf(tree, head, letter);
      for (const next of tail) if (node >= 0) node = childOf(tree, node, next);
      const level = node >= 0 ? (tree.level[node] ?? 0) : 0;
      if (level > 0 && level <= rarest) mask |= 1 << letter;
    }
    allowed[cell] = mask;
    sums[cell] = sum;
  }
  return { letters: allowed, sums };
}
