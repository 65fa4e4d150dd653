import type { Once } from '@corvanta/shared/src/api/client';
import { addCreatorExerciseListItem } from '@corvanta/shared/src/api/client/addCreatorExerciseListItem.generated';
import { deleteCreatorExerciseList } from '@corvanta/shared/src/api/client/deleteCreatorExerciseList.generated';
import { removeCreatorExerciseListItem } from '@corvanta/shared/src/api/client/removeCreatorExerciseListItem.generated';
import type { ExerciseList } from '@corvanta/shared/src/training/exercises/ExerciseList';
import { useState } from 'react';
import { useSWRConfig } from 'swr';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetCreatorExerciseList } from '#/lib/api/hooks/useGetCreatorExerciseList.generated';
import { getCreatorExerciseListsQueryKey } from '#/lib/api/hooks/useGetCreatorExerciseLists.generated';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';

/** An open list with its latest exercises, and the changes to it, one at a time. */
export function useListChanges(summary: ExerciseList, onDeleted: () => void) {
  const { t } = useLocalization();
  const { mutate: refresh } = useSWRConfig();
  const { exerciseListId } = summary;
  const { data: answer, mutate } = useGetCreatorExerciseList(exerciseListId);
  const { guard, isBusy } = useSubmitGuard();
  const [changedCode, setChangedCode] = useState<string>();

  const change = (exerciseCode: string, send: (once: Once) => Promise<unknown>) =>
    guard(async (once) => {
      setChangedCode(exerciseCode);
      try {
        await send(once);
        await mutate();
        void refresh(getCreatorExerciseListsQueryKey());
      } catch (failure) {
        toast.error(t('The list could not be changed'), getErrorMessage(failure));
      }
    }, exerciseCode);
  const deleteList = () =>
    guard(async () => {
      try {
        await deleteCreatorExerciseList(exerciseListId);
        await refresh(getCreatorExerciseListsQueryKey());
        onDeleted();
      } catch (failure) {
        toast.error(t('The list could not be deleted'), getErrorMessage(failure));
      }
    });
  return {
    list: answer?.data ?? summary,
    busyCode: isBusy ? changedCode : undefined,
    deleteList: () => void deleteList(),
    add: (exerciseCode: string) =>
      void change(exerciseCode, (once) =>
        addCreatorExerciseListItem(exerciseListId, { exerciseCode }, { once }),
      ),
    remove: (exerciseCode: string) =>
      void change(exerciseCode, () => removeCreatorExerciseListItem(exerciseListId, exerciseCode)),
  };
}
