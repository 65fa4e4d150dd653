/*
 * Bundles the callbacks that set rows need and keeps a register of their swipe handles, so that
 * the card can close every open row at once.
 */
import { useMemo, useState } from 'react';
import type { SwipeRowHandle } from '#/components/rows/SwipeActionRow';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import type { CardSheet } from '../menu/CardSheets';
import type { CardFacts } from '../setRowFacts';
import type { CardActions } from '../WorkoutSetRow';

/** What the rows call. Made once, so that opening a sheet draws no row. */
export function useCardActions(
  { entryKey }: Pick<CardFacts, 'entryKey'>,
  openSheet: (sheet: CardSheet) => void,
) {
  const editor = useExerciseEditor();
  // One map for the life of the card, changed in place so that registering a row causes no render.
  // A row that passes null is removed, and closeSwipeRows then no longer reaches it.
  const [swipeRows] = useState(() => new Map<number, SwipeRowHandle>());
  const actions = useMemo<CardActions>(
    () => ({
      onSetTypeTap: (setNumber) => openSheet({ kind: 'setType', setNumber }),
      onRecordLaps: (setNumber, laps) => editor?.handleRecordLaps(entryKey, setNumber, laps),
      registerSwipeRow: (setNumber, row) => {
        if (row) swipeRows.set(setNumber, row);
        else swipeRows.delete(setNumber);
      },
    }),
    [editor, entryKey, openSheet, swipeRows],
  );
  return { actions, closeSwipeRows: () => swipeRows.forEach((row) => row.close()) };
}
