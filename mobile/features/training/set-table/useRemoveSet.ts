import { lockedCodes } from '@corvanta/shared/src/training/workout/sets/cellLocks';
import { findWorkoutEntry } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useCallback } from 'react';
import { toast } from '#/components/toast/toast';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { hasUserLoggedContent } from '#/features/training/active-workout/hasUserLoggedContent';
import { useSetReader } from '#/features/training/active-workout/WorkoutEntries';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';

/** Removes a set. If it had values, the person can restore it. */
export function useRemoveSet(entryKey: string, setNumber: number) {
  const { t } = useLocalization();
  const editor = useExerciseEditor();
  const { purpose, getSnapshot } = useEntriesHolder();
  const getSet = useSetReader(entryKey, setNumber);
  const closeKeyboard = useDismissKeyboardIfOpen();
  return useCallback(() => {
    closeKeyboard(); // the keyboard identifies sets by their numbers, and removing or restoring one changes those below it
    const set = getSet();
    const entry = findWorkoutEntry(getSnapshot(), entryKey);
    const locked = entry && lockedCodes(entry, setNumber);
    editor?.handleRemoveSet(entryKey, setNumber);
    if (!set || !(purpose === 'plan' || hasUserLoggedContent([{ exerciseData: [set] }])))
      return announce(t('Set deleted'));
    toast.info(t('Set deleted'), undefined, {
      label: t('Undo'),
      onPress: () => {
        closeKeyboard();
        editor?.handleRestoreSet(entryKey, set, locked);
      },
    });
  }, [closeKeyboard, editor, entryKey, getSet, getSnapshot, purpose, setNumber, t]);
}
