import { clamp } from '@corvanta/shared/src/utils/clamp';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/** What a meal plan begins with. */
export interface MealPlannerDefaults {
  mealsPerDay: number;
  /** "home", "delivery", "out". */
  eatPlaces: string[];
}

export const MEALS_PER_DAY = { min: 1, max: 8 };
export const USUAL_MEALS = 4;

const keyOf = (userId: string | null | undefined) => `mealPlannerDefaults:v1:${userId?.trim() || 'anon'}`;

/** Null when nothing was stored, or nothing that can be read. */
export async function readMealPlannerDefaults(
  userId: string | null | undefined,
): Promise<MealPlannerDefaults | null> {
  try {
    const text = await keyValueStore.get(keyOf(userId));
    const stored: unknown = text === null ? null : JSON.parse(text);
    if (!isRecord(stored)) return null;
    const { mealsPerDay, eatPlaces } = stored;
    const meals = mealsPerDay === undefined ? Number.NaN : Number(mealsPerDay);
    return {
      mealsPerDay: Number.isFinite(meals)
        ? clamp(Math.round(meals), MEALS_PER_DAY.min, MEALS_PER_DAY.max)
        : USUAL_MEALS,
      eatPlaces: Array.isArray(eatPlaces) ? eatPlaces.filter((place) => typeof place === 'string') : [],
    };
  } catch {
    return null;
  }
}

export const writeMealPlannerDefaults = (
  userId: string | null | undefined,
  defaults: MealPlannerDefaults,
): Promise<void> => keyValueStore.set(keyOf(userId), JSON.stringify(defaults));
