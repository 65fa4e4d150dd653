import type { FoodSnapshot } from '../FoodSnapshot.ts';

/** How much of a food was eaten, as it was entered. */
export interface FoodServing {
  grams: number;
  quantity: number | null;
  /** What the quantity counts: "serving", "g" or "oz". */
  unit: string;
  servingLabel: string | null;
}

/** A food that the person logged lately. */
export interface RecentFood {
  /** The food's `foodKey`. */
  key: string;
  food: FoodSnapshot;
  /** Epoch milliseconds. */
  lastUsedTime: number;
  useCount: number;
  lastServing: FoodServing | null;
}
