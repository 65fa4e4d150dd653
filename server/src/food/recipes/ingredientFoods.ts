import type { RecipeIngredient } from '@corvanta/shared/src/food/meals/Recipe';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import { customFoodSnapshot } from '@corvanta/shared/src/food/nutrition/customFoodSnapshot';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { findFoodsNamed } from '../foods/findFoods.ts';
import { getFoodCatalogue } from '../foods/foodCatalogue.ts';
import { findProduct } from '../packaged-foods/productFoods.ts';
import type { SyncRows } from '../../sync/syncRows.ts';

let byId: ReadonlyMap<string | null, FoodSnapshot> | undefined;

/** The food that an ingredient was picked from. One that was only typed is looked up by its name. */
export function findIngredientFood(
  { name, foodItemId, offFoodId, customFoodId }: RecipeIngredient,
  readCustomFood: (customFoodId: string) => FoodSnapshot | undefined,
): FoodSnapshot | undefined {
  byId ??= new Map(getFoodCatalogue().map(({ food }) => [food.foodItemId, food]));
  const picked =
    (customFoodId && readCustomFood(customFoodId)) ||
    (foodItemId && (byId.get(foodItemId) ?? findProduct(foodItemId.replace(/^product-/, '')))) ||
    (offFoodId && findProduct(offFoodId));
  return picked || findFoodsNamed(name, 1)[0];
}

/**
 * Reads the foods that people have described, the person's own first. A copied recipe still has its author's, and a
 * deleted food is still in the dish.
 */
export const customFoodsOf = (rows: SyncRows, userId: string) => (customFoodId: string) => {
  const payload = rows.find(userId, 'custom_foods', customFoodId)?.payload ?? '{}';
  const food = JSON.parse(payload) as Partial<CustomFood>;
  return food.customFoodId ? customFoodSnapshot({ ...food, customFoodId }) : undefined;
};
