import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { useCallback } from 'react';
import { toast } from '#/components/toast/toast';
import { upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { deleteDiaryEntry } from '#/features/food/diary/deleteDiaryEntry';
import { moveLocalDiaryEntryToSlot } from '#/features/food/diary/moveLocalDiaryEntryToSlot';
import { useLocalization } from '#/lib/localization/useLocalization';
import { entryName } from './entryTexts';

/** Moves and deletes what was eaten. A deleted food can be brought back. */
export function useEntryChanges() {
  const { t } = useLocalization();
  const refused = useCallback(
    (error: unknown) => {
      console.warn('[Diary] An entry could not be changed:', error);
      toast.error(t('Not saved'), t('This device refused the change. Please try again.'));
    },
    [t],
  );
  const move = useCallback(
    (entry: DiaryEntry, mealSlot: MealSlotEnum) =>
      void moveLocalDiaryEntryToSlot(entry, mealSlot).catch(refused),
    [refused],
  );
  const remove = useCallback(
    (entry: DiaryEntry) => {
      const undo = () => void upsertLocalDiaryEntry(entry).catch(refused);
      deleteDiaryEntry(entry).then(
        () =>
          toast.info(t('{food} deleted', { food: entryName(entry) }), undefined, {
            label: t('Undo'),
            onPress: undo,
          }),
        refused,
      );
    },
    [refused, t],
  );
  return { move, remove };
}
