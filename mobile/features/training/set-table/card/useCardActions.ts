import { useMemo, useState } from 'react';
import type { SwipeRowHandle } from '#/components/rows/SwipeActionRow';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useLatest } from '#/hooks/useLatest';
import type { CardSheet } from '../menu/CardSheets';
import type { CardFacts } from '../setRowFacts';
import type { CardActions } from '../WorkoutSetRow';

/** What the rows call. Made once, so that opening a sheet draws no row. */
export function useCardActions(
  card: CardFacts,
  setNumbers: readonly number[],
  openSheet: (sheet: CardSheet) => void,
) {
  const editor = useExerciseEditor();
  const { entryKey, codes } = card;
  const [swipeRows] = useState(() => new Map<number, SwipeRowHandle>());
  const hasTime = codes.includes('DURATION');
  const latestNumbers = useLatest(setNumbers);
  const actions = useMemo<CardActions>(
    () => ({
      onSetTypeTap: (setNumber) => openSheet({ kind: 'setType', setNumber }),
      onRecordLaps: (first, laps) => {
        const last = latestNumbers.current.at(-1) ?? 0;
        laps.forEach((seconds, index) => {
          const setNumber = first + index;
          if (setNumber > last) editor?.handleAddSet(entryKey);
          editor?.handleUpdateSet(entryKey, setNumber, 'LAPS', 1);
          if (hasTime) editor?.handleUpdateSet(entryKey, setNumber, 'DURATION', seconds);
        });
      },
      registerSwipeRow: (setNumber, row) => {
        if (row) swipeRows.set(setNumber, row);
        else swipeRows.delete(setNumber);
      },
    }),
    [editor, entryKey, hasTime, latestNumbers, openSheet, swipeRows],
  );
  return { actions, closeSwipeRows: () => swipeRows.forEach((row) => row.close()) };
}
