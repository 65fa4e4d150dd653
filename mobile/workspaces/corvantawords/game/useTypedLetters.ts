/*
 * Listens to hardware keys and turns them into changes of the draft and of a cursor on the board.
 * Arrows move the cursor and set the typing direction, letters lay rack tiles at the next free
 * cell, and Backspace takes the last one back. The draft belongs to the caller and changes only
 * through changeDraft, while the cursor lives here and is returned with its setter.
 */
import type { BoardTile } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK, BOARD_SIZE, CENTER } from '@corvanta/shared/src/games/words/wordRules';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isAnySheetOpen } from '#/components/sheet/openSheets';
import { useLatest } from '#/hooks/useLatest';
import { subscribeToHardwareKeyDown } from '#/platform/keyboard/hardwareKeys';
import { chooseLetter, type Draft, layTile, nextFreeCell, onRack, takeBack } from './draft';

interface Cursor {
  row: number;
  col: number;
  isAcross: boolean;
  /** Arrow keys take the keyboard's focus along. */
  isKeyed: boolean;
}

/**
 * Steps in rows and columns for each arrow key. Any other key finds no entry and goes on to the
 * checks below.
 */
const ARROWS: Record<string, readonly [rows: number, cols: number]> = {
  ArrowUp: [-1, 0],
  ArrowDown: [1, 0],
  ArrowLeft: [0, -1],
  ArrowRight: [0, 1],
};

/**
 * Holds a row or column between 0 and BOARD_SIZE - 1, so the cursor can't leave the board.
 */
const inside = (place: number) => Math.min(BOARD_SIZE - 1, Math.max(0, place));

/** Lets people with a keyboard type their word: arrow keys choose its cell, and its direction. */
export function useTypedLetters(
  board: readonly BoardTile[],
  draft: Draft,
  changeDraft: (change: (now: Draft) => Draft) => void,
) {
  const [cursor, setCursor] = useState<Cursor>({ row: CENTER, col: CENTER, isAcross: true, isKeyed: false });
  const isCovered = !useIsFocused();
  // The listener outlives single renders, so it reads through latest.current. Values captured
  // directly would be those of the render that subscribed.
  const latest = useLatest({ board, draft, cursor, changeDraft, isCovered });
  useEffect(
    () =>
      subscribeToHardwareKeyDown(({ key }) => {
        const { current } = latest;
        // The listener returns false for keys it leaves alone and true for those it has used.
        if (current.isCovered || isAnySheetOpen()) return false;
        const { row, col, isAcross } = current.cursor;
        const arrow = ARROWS[key];
        if (arrow) {
          const [rows, cols] = arrow;
          // Left and right change no row, so they mean typing across; up and down mean typing
          // down. At the edge the direction still changes, though the cell doesn't.
          const isNowAcross = rows === 0;
          setCursor({
            row: inside(row + rows),
            col: inside(col + cols),
            isAcross: isNowAcross,
            isKeyed: true,
          });
          return true;
        }
        // layTile appends, so this is the tile laid or moved most recently, not the one furthest
        // along the word.
        const last = current.draft.pending.at(-1);
        if (key === 'Backspace' && last) {
          current.changeDraft((now) => takeBack(now, last.id));
          setCursor({ row: last.row, col: last.col, isAcross, isKeyed: true });
          return true;
        }
        if (!/^[a-z]$/i.test(key)) return false;
        const letter = key.toUpperCase();
        const rack = onRack(current.draft);
        // A real letter goes first; a blank is spent only when the rack has no such tile.
        const tile = rack.find((one) => one.letter === letter) ?? rack.find((one) => one.letter === BLANK);
        // The search begins at the cursor's own cell and skips taken ones: typing across from
        // column 5, with 5 and 6 taken, it gives 7.
        const cell = nextFreeCell(current.cursor, isAcross, [...current.board, ...current.draft.pending]);
        if (!tile || !cell) return false;
        // The blank must be laid first, because chooseLetter only changes tiles that are already
        // pending.
        current.changeDraft((now) => {
          const laid = layTile(now, tile.id, cell, current.board);
          return tile.letter === BLANK ? chooseLetter(laid, tile.id, letter) : laid;
        });
        setCursor({
          row: isAcross ? cell.row : inside(cell.row + 1),
          col: isAcross ? inside(cell.col + 1) : cell.col,
          isAcross,
          isKeyed: true,
        });
        return true;
      }),
    [latest],
  );
  return { cursor, setCursor };
}
