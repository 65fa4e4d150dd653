import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { capitalizeFoodLabel } from '@corvanta/shared/src/nutrition/capitalizeFoodLabel';
import { atMoment } from '@corvanta/shared/src/nutrition/toFoodEntry';
import { newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

interface QuickAddOptions {
  date: Date;
  mealSlot: MealSlotEnum;
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  name?: string | null | undefined;
  loggedVia?: LoggedViaEnum | undefined;
  note?: string | null | undefined;
  diaryEntryId?: string | undefined;
}

/** Writes typed calories and macros into the diary, of no particular food, and gives the entry's id. */
export function quickAddFood(
  _creatorProfileId: string,
  { date, mealSlot, kcal, proteinG, carbG, fatG, ...options }: QuickAddOptions,
): Promise<string> {
  const label = capitalizeFoodLabel(options.name ?? '') || null;
  const typed = { kcal, proteinG, carbG, fatG };
  return storeDiaryEntry({
    diaryEntryId: options.diaryEntryId ?? newDiaryEntryId(),
    ...atMoment(date),
    mealSlot,
    quantityGrams: 0,
    quickAddMacros: typed,
    macroSnapshot: { name: label ?? 'Quick add', ...typed },
    loggedVia: options.loggedVia ?? 'QUICK_ADD',
    note: options.note ?? label,
  });
}
