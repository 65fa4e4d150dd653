import type { LoggedViaEnum } from '../../../api/valueSets/loggedViaEnum.generated.ts';
import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import { capitalizeFoodLabel } from '../capitalizeFoodLabel.ts';
import type { DiaryEntry } from './DiaryEntry.ts';
import { atMoment } from './toFoodEntry.ts';

export interface TypedFood {
  diaryEntryId: string;
  date: Date;
  mealSlot: MealSlotEnum;
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  name?: string | null | undefined;
  loggedVia?: LoggedViaEnum | undefined;
  note?: string | null | undefined;
}

/** Typed calories and macros as the diary keeps them. */
export function toQuickEntry({
  diaryEntryId,
  date,
  mealSlot,
  kcal,
  proteinG,
  carbG,
  fatG,
  ...options
}: TypedFood): DiaryEntry {
  const label = capitalizeFoodLabel(options.name ?? '') || null;
  const typed = { kcal, proteinG, carbG, fatG };
  return {
    diaryEntryId,
    ...atMoment(date),
    mealSlot,
    quantityGrams: 0,
    quickAddMacros: typed,
    macroSnapshot: { name: label ?? 'Quick add', ...typed },
    loggedVia: options.loggedVia ?? 'QUICK_ADD',
    note: options.note ?? label,
  };
}
