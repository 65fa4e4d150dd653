import { restoreSet } from '@corvanta/shared/src/workout/editSets';
import { useCallback } from 'react';
import { toast } from '#/components/toast/toast';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { hasUserLoggedContent } from '#/features/training/active-workout/hasUserLoggedContent';
import { useSetReader } from '#/features/training/active-workout/WorkoutEntries';
import { updateSets } from '#/features/training/active-workout/workoutActions';
import { useDismissKeyboardIfOpen } from '#/features/training/amount-keyboard/useCorvantaKeyboard';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Removes a set; one that held something can be brought back. */
export function useRemoveSet(entryKey: string, setNumber: number) {
  const { t } = useLocalization();
  const editor = useExerciseEditor();
  const getSet = useSetReader(entryKey, setNumber);
  const closeKeyboard = useDismissKeyboardIfOpen();
  return useCallback(() => {
    closeKeyboard(); // it knows sets by their numbers, which change below this one, and again when it comes back
    const set = getSet();
    editor?.handleRemoveSet(entryKey, setNumber);
    if (!set || !hasUserLoggedContent([{ exerciseData: [set] }])) return;
    toast.info(t('Set deleted'), undefined, {
      label: t('Undo'),
      onPress: () => {
        closeKeyboard();
        updateSets(entryKey, (entry) => restoreSet(entry, set));
      },
    });
  }, [closeKeyboard, editor, entryKey, getSet, setNumber, t]);
}
