import type { FoundFood } from '@corvanta/shared/src/food/nutrition/FoundFood';
import { selectedPhotoScanFood } from '@corvanta/shared/src/food/nutrition/scanIngredientToQueueSpec';
import { countOf, type SpokenFoodItem } from '@corvanta/shared/src/voice/food/SpokenFoodItem';
import {
  type SpokenWeight,
  spokenWeight,
  type StagePlan,
  stagePlanForEstimate,
  stagePlanForMatch,
} from '@corvanta/shared/src/voice/food/stagePlans';
import { resolveDescribedFoods } from '#/features/food/food-scan/scanFood';
import { isOnline } from '#/lib/connectivity/connectivity';

const FOOD_MATCH_TIMEOUT_MS = 6000;

type Weighed = { item: SpokenFoodItem; weight: SpokenWeight };

const orZero = (value: number | undefined) => (Number.isFinite(value) ? (value ?? 0) : 0);

/** The catalogue's foods that the server chose, in their order; null where it has none. */
async function matchSpokenFoods(foods: readonly Weighed[]): Promise<(FoundFood | null)[]> {
  const none = foods.map(() => null);
  if (!isOnline()) return none;
  const asked = foods.map(({ item, weight }) => ({
    name: item.name.trim(),
    preparation: item.preparation?.trim() || null,
    quantityGrams: weight.grams ?? 0,
    displayQuantity: countOf(item),
    displayUnit: item.unitName?.trim() || null,
    macros: {
      kcal: orZero(item.kcal),
      proteinG: orZero(item.proteinG),
      carbG: orZero(item.carbG),
      fatG: orZero(item.fatG),
    },
  }));
  const answer = await resolveDescribedFoods(asked, FOOD_MATCH_TIMEOUT_MS).catch(() => null);
  return answer?.ingredients.length === foods.length ? answer.ingredients.map(selectedPhotoScanFood) : none;
}

/** A line for each food: one of the catalogue, or else the model's estimate. */
export async function stagePlansForItems(items: readonly SpokenFoodItem[]): Promise<StagePlan[]> {
  const weighed = items.map((item) => ({ item, weight: spokenWeight(item) }));
  const found = weighed.length > 0 ? await matchSpokenFoods(weighed) : [];
  return weighed.map(({ item, weight }, at) => {
    const food = found[at];
    return (food && stagePlanForMatch(item, food, weight)) || stagePlanForEstimate(item);
  });
}
