import type { LoggedViaEnum } from '../../api/valueSets/loggedViaEnum.generated.ts';
import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import type { FoodSnapshot } from './FoodSnapshot.ts';

export type FoodUnit = 'g' | 'oz' | 'serving';

/** Nutrients of one unit. What is unknown is absent. */
export interface UnitNutrients {
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  fiberG?: number;
  sugarG?: number;
  saturatedFatG?: number;
  sodiumMg?: number;
}

interface LineBasics {
  /** Lines with the same key are one line of the tray. */
  lineKey: string;
  name: string;
  imageUrl?: string | null;
  loggedVia: LoggedViaEnum;
  /** How many units the first press adds, where that isn't 1: people eat two eggs. */
  startCount?: number;
}

export interface FoodLineSpec extends LineBasics {
  kind: 'food';
  brand?: string | null;
  food: FoodSnapshot;
  unit: FoodUnit;
  /** Grams of one unit. */
  servingGrams: number;
  servingLabel?: string | null;
}

export interface QuickAddLineSpec extends LineBasics {
  kind: 'quickAdd';
  perUnit: UnitNutrients;
}

export interface RecipeLineSpec extends LineBasics {
  kind: 'recipe';
  recipeId: string;
  perUnit: UnitNutrients;
}

/** Something to eat, before anybody says how much of it. */
export type MealLineSpec = FoodLineSpec | QuickAddLineSpec | RecipeLineSpec;

/** A line of the meal tray. The quantity counts units: grams, ounces or servings. */
export type MealLine = MealLineSpec & { id: string; quantity: number };

/** The meal that a whole tray is logged into. */
export interface TrayContext {
  mealSlot: MealSlotEnum;
  /** YYYY-MM-DD, or null for today. */
  date: string | null;
  /** ISO 8601 text. */
  loggedAt?: string;
}
