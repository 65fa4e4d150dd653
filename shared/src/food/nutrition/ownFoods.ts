import type { CustomFood } from './CustomFood.ts';
import { customFoodSnapshot } from './customFoodSnapshot.ts';
import type { DiaryEntry } from './diary/DiaryEntry.ts';
import type { FoodServing, RecentFood } from './diary/RecentFood.ts';
import { recentFoodsOf } from './diary/recentFoodsOf.ts';
import { lineServing } from './diary/toLineEntry.ts';
import { toFoodEntry } from './diary/toFoodEntry.ts';
import { foodKey } from './foodKey.ts';
import { foodLineSpec } from './foodLineSpec.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';
import type { MealLine } from './MealLine.ts';
import { parseServingCount } from './parseServingCount.ts';

/** A person's own foods as they are now, by their own keys and by those of the foods that they put right. */
export type OwnFoods = ReadonlyMap<string, FoodSnapshot>;

export const toOwnFoods = (foods: readonly CustomFood[]): OwnFoods =>
  new Map(
    foods.flatMap((food) => {
      const own = customFoodSnapshot(food);
      return [foodKey(own), ...(food.corrects ? [food.corrects] : [])].map((key) => [key, own] as const);
    }),
  );

/** What is eaten again has the values that its food has now, not those of the last time. */
export function withOwnFoods(recents: readonly RecentFood[], own: OwnFoods): RecentFood[] {
  const byKey = new Map<string, RecentFood>();
  for (const recent of recents) {
    const food = own.get(recent.key);
    const key = food ? foodKey(food) : recent.key;
    const current = food
      ? { ...recent, key, food, lastServing: servingNow(recent.lastServing, food) }
      : recent;
    const known = byKey.get(key);
    const [newer, older] =
      known && known.lastUsedTime > current.lastUsedTime ? [known, current] : [current, known];
    byKey.set(key, { ...newer, useCount: newer.useCount + (older?.useCount ?? 0) });
  }
  return [...byKey.values()];
}

const MACROS = ['kcal', 'proteinG', 'carbG', 'fatG'] as const;

/** A diary entry as it would be logged now. The same one unless its food is the person's own and was corrected. */
export function entryNow(entry: DiaryEntry, own: OwnFoods): DiaryEntry {
  const [eaten] = entry.recipeId ? [] : recentFoodsOf([entry]);
  const food = eaten && own.get(eaten.key);
  if (!food) return entry;
  const grams = servingNow(eaten.lastServing, food)?.grams ?? entry.quantityGrams ?? 0;
  const { macroSnapshot = null } = toFoodEntry(food, {
    diaryEntryId: entry.diaryEntryId,
    date: new Date(),
    mealSlot: entry.mealSlot,
    grams,
  });
  const isRight = MACROS.every(
    (macro) => Math.abs((entry.macroSnapshot?.[macro] ?? 0) - (macroSnapshot?.[macro] ?? 0)) < 0.5,
  );
  return isRight ? entry : { ...entry, ...idsOf(food), quantityGrams: grams, macroSnapshot };
}

/** A line of the meal tray with its food as it is now. */
export function lineNow(line: MealLine, own: OwnFoods): MealLine {
  const food = line.kind === 'food' && own.get(foodKey(line.food));
  if (!food) return line;
  const { unit, servingGrams, servingLabel, loggedVia } = line;
  const grams = servingNow(lineServing({ ...line, quantity: 1 }), food)?.grams ?? servingGrams;
  return { ...line, ...foodLineSpec(food, unit, grams, servingLabel, loggedVia) };
}

const idsOf = ({ customFoodId, foodItemId, offFoodId }: FoodSnapshot) => ({
  customFoodId,
  foodItemId,
  offFoodId,
});

/** As many servings as last time, each as heavy as it is now. Null if the food no longer has such a serving. */
function servingNow(last: FoodServing | null, food: FoodSnapshot): FoodServing | null {
  if (!last || last.unit !== 'serving') return last;
  const count = last.quantity || 1;
  const was = toUnit(last.servingLabel, last.grams / count);
  const now = toUnit(food.servingLabel, food.servingSizeG ?? was.unitGrams);
  return was.unit === now.unit ? { ...last, grams: count * now.unitGrams } : null;
}

const toUnit = (label: string | null, grams: number) =>
  parseServingCount(label, grams) ?? { unit: label, unitGrams: grams };
