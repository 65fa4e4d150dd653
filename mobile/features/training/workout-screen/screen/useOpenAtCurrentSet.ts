import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type RefObject, useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAmountKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { nextEntryKey } from '#/features/training/workout-views/nextSet';
import { useLatest } from '#/hooks/useLatest';
import { getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';

export interface ScrollHandle {
  scrollTo: (to: { y: number; animated: boolean }) => void;
}

/** Opens a long workout at the set where the person left off. */
export function useOpenAtCurrentSet(scroll: RefObject<ScrollHandle | null>) {
  const keyboard = useAmountKeyboard();
  const latestHeight = useLatest(useWindowDimensions().height);
  useEffect(() => {
    const place = findCurrentSet();
    const frame = requestAnimationFrame(() => {
      const field = keyboard
        ?.getFields()
        .find((one) => one.groupId === place?.entryKey && one.setNumber === place?.setNumber);
      const height = latestHeight.current;
      field?.measure((top) => {
        if (top > height / 2) scroll.current?.scrollTo({ y: top - height / 3, animated: false });
      });
    });
    return () => cancelAnimationFrame(frame);
  }, [keyboard, latestHeight, scroll]);
}

/** The set after the last ticked one, or undefined if no set is ticked. */
function findCurrentSet() {
  const entries = getActiveEntries();
  const last = entries.findLast((entry) => entry.exerciseData?.some((set) => set.setCompleted));
  const entryKey = last && nextEntryKey(entries, getWorkoutEntryKey(last));
  const next = entries.find((entry) => entryKey && getWorkoutEntryKey(entry) === entryKey);
  const set = next?.exerciseData?.find((one) => !one.setCompleted);
  return entryKey && set ? { entryKey, setNumber: set.setNumber } : null;
}
