import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { Macros } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { type PerServing, recipeSubMacros } from '@corvanta/shared/src/nutrition/recipeSubMacros';
import { atMoment } from '@corvanta/shared/src/nutrition/toFoodEntry';
import { newDiaryEntryId, storeDiaryEntry } from './storeDiaryEntry';

interface RecipeOptions {
  date: Date;
  mealSlot: MealSlotEnum;
  name: string;
  servings: number;
  perServing: Macros & PerServing;
  recipeId?: string | null | undefined;
  imageUrl?: string | null | undefined;
  diaryEntryId?: string | undefined;
}

/** Writes some servings of a recipe into the diary and gives the entry's id. */
export function logRecipeEntry({
  date,
  mealSlot,
  name,
  perServing,
  ...options
}: RecipeOptions): Promise<string> {
  const servings = options.servings > 0 ? options.servings : 1;
  const eaten = (amount: number | null | undefined) => Math.round((amount ?? 0) * servings);
  return storeDiaryEntry({
    diaryEntryId: options.diaryEntryId ?? newDiaryEntryId(),
    ...atMoment(date),
    mealSlot,
    recipeId: options.recipeId ?? null,
    servingQuantity: servings,
    servingUnit: 'serving',
    quantityGrams: 0,
    macroSnapshot: {
      name,
      imageUrl: options.imageUrl ?? null,
      kcal: eaten(perServing.kcal),
      proteinG: eaten(perServing.proteinG),
      carbG: eaten(perServing.carbG),
      fatG: eaten(perServing.fatG),
      ...recipeSubMacros(perServing, servings),
    },
    loggedVia: 'RECIPE',
  });
}
