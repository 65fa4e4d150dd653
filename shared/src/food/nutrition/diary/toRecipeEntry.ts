import type { MealSlotEnum } from '../../../api/valueSets/mealSlotEnum.generated.ts';
import type { DiaryEntry, Macros } from './DiaryEntry.ts';
import { type PerServing, recipeSubMacros } from '../recipeSubMacros.ts';
import { atMoment } from './toFoodEntry.ts';

export interface EatenRecipe {
  diaryEntryId: string;
  date: Date;
  mealSlot: MealSlotEnum;
  name: string;
  servings: number;
  perServing: Macros & PerServing;
  recipeId?: string | null | undefined;
  imageUrl?: string | null | undefined;
}

/** Some servings of a recipe as the diary keeps them. */
export function toRecipeEntry({ date, mealSlot, name, perServing, ...options }: EatenRecipe): DiaryEntry {
  const servings = options.servings > 0 ? options.servings : 1;
  const eaten = (amount: number | null | undefined) => Math.round((amount ?? 0) * servings);
  return {
    diaryEntryId: options.diaryEntryId,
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
  };
}
