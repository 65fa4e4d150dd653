import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { resizeEntry } from '@corvanta/shared/src/food/nutrition/diary/resizeEntry';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo } from 'react';
import { toast } from '#/components/toast/toast';
import { localDiaryEntry, upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { copyDiaryEntriesToDate } from '#/features/food/diary/copyDiaryEntriesToDate';
import { deleteDiaryEntry } from '#/features/food/diary/deleteDiaryEntry';
import { moveLocalDiaryEntryToSlot } from '#/features/food/diary/moveLocalDiaryEntryToSlot';
import { newDiaryEntryId } from '#/features/food/diary/storeDiaryEntry';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { useLatest } from '#/hooks/useLatest';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { entryName } from './entryTexts';

/** Corrects the diary. What was deleted can be brought back. */
export function useEntryChanges() {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const latestGuard = useLatest(guard);
  return useMemo(() => {
    const run = async (change: Promise<void>) => {
      try {
        await change;
        triggerBackgroundSync(optional.syncDatabase);
        return true;
      } catch (error) {
        reportUnexpected(error);
        console.warn('[Diary] An entry could not be changed:', error);
        toast.error(t('Not saved'), t('This device refused the change. Please try again.'));
        return false;
      }
    };
    const change = ({ diaryEntryId }: DiaryEntry, toNext: (stored: DiaryEntry) => DiaryEntry) =>
      void run(
        localDiaryEntry.change([diaryEntryId], (stored, _id, isDeleted) =>
          stored && !isDeleted ? toNext(stored) : null,
        ),
      );
    const remove = async (entry: DiaryEntry) => {
      if (!(await run(deleteDiaryEntry(entry)))) return;
      // Under its old id, the deletion on its way through the server would take it away again.
      const undo = async () => {
        const isBack = await run(upsertLocalDiaryEntry({ ...entry, diaryEntryId: newDiaryEntryId() }));
        if (isBack) void resyncLocalReminders('meal-logged');
      };
      const title = t('{food} deleted', { food: entryName(entry) });
      toast.info(title, undefined, { label: t('Undo'), onPress: () => void undo() });
    };
    return {
      move: (entry: DiaryEntry, mealSlot: MealSlotEnum) =>
        void run(moveLocalDiaryEntryToSlot(entry, mealSlot)),
      moveTime: (entry: DiaryEntry, time: Date) =>
        change(entry, (stored) => ({ ...stored, entryDate: toLocalYmd(time), loggedAt: time.toISOString() })),
      /** Works the amount out from the entry as it is given, so that what is stored while somebody types leaves no trace. */
      resize: (from: DiaryEntry, quantity: number) => {
        const {
          quantityGrams = 0,
          servingQuantity = null,
          macroSnapshot = null,
        } = resizeEntry(from, quantity);
        change(from, (stored) => ({ ...stored, quantityGrams, servingQuantity, macroSnapshot }));
      },
      remove: (entry: DiaryEntry) => void remove(entry),
      copy: (entries: readonly DiaryEntry[], day: string) =>
        void latestGuard.current(() => run(copyDiaryEntriesToDate(entries, day))),
    };
  }, [latestGuard, t]);
}
