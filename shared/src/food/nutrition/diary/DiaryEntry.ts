import type { LoggedViaEnum } from '../../../api/valueSets/loggedViaEnum.generated.ts';
import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';

/** One thing eaten, as the device writes it and the server keeps it. */
export interface DiaryEntry {
  diaryEntryId: string;
  /** The local day it counts for, YYYY-MM-DD. */
  entryDate: string;
  mealSlot: MealSlotEnum;
  /** What another app called the meal, where ours have no such one. */
  customSlotName?: string | null;
  foodItemId?: string | null;
  offFoodId?: string | null;
  customFoodId?: string | null;
  recipeId?: string | null;
  /** 0 for recipes and quick entries. */
  quantityGrams?: number;
  servingQuantity?: number | null;
  servingUnit?: string | null;
  /** The nutrients of the amount eaten, as they were when it was logged. */
  macroSnapshot?: MacroSnapshot | null;
  /** What a quick entry was typed as. */
  quickAddMacros?: Macros | null;
  loggedVia?: LoggedViaEnum;
  /** ISO 8601 text. */
  loggedAt?: string | null;
  note?: string | null;
  createdAt?: string;
  updatedAt?: string;
}

/** What an entry says about a day: enough for sums over years of them. */
export type EatenEntry = Pick<DiaryEntry, 'entryDate' | 'macroSnapshot' | 'quickAddMacros'> & {
  mealSlot?: string;
};

/** Energy in kcal, the rest in grams. */
export interface Macros {
  kcal?: number | null;
  proteinG?: number | null;
  carbG?: number | null;
  fatG?: number | null;
}

export interface MacroSnapshot extends Macros {
  name?: string;
  brand?: string | null;
  imageUrl?: string | null;
  fiberG?: number;
  sugarG?: number;
  saturatedFatG?: number;
  sodiumMg?: number;
  caffeineMg?: number;
  /** Set on entries that came from the phone's health platform. */
  healthSource?: string;
  healthSourceName?: string;
  healthExternalId?: string;
  healthEndAt?: string;
  healthMissingNutrients?: string[];
  /** The server estimated these missing nutrients. */
  enrichment?: string;
  enrichedFields?: string[];
}
