import type { FoodSnapshot } from './FoodSnapshot.ts';

type Identified = Pick<FoodSnapshot, 'foodItemId' | 'offFoodId' | 'customFoodId' | 'name' | 'brand'>;

/** The same for the same food, wherever it was found. */
export function foodKey({ customFoodId, foodItemId, offFoodId, name, brand }: Identified): string {
  if (customFoodId) return `custom:${customFoodId}`;
  if (foodItemId) return `food:${foodItemId}`;
  if (offFoodId) return `off:${offFoodId}`;
  return `name:${name.trim().toLowerCase()}|${(brand ?? '').trim().toLowerCase()}`;
}
