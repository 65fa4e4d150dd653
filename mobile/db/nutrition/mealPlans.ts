import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { isFutureSchema, parseMealPlan } from '@corvanta/shared/src/food/meal-plans/parseMealPlan';
import { createRowReader } from '../createRowReader';
import { database } from '../database';
import { payloadTables } from '../payloadTables';
import { sortBy, where } from '../record/clauses';
import type { Live } from '../record/live';
import { parseJsonSafely } from '../rowFunctions';
import type { LocalRow } from '../schema';

export const localMealPlan = payloadTables.meal_plans;

export interface StoredMealPlan {
  plan: MealPlanDocument;
  /** A newer version of the app has written it. Saving it would lose what this one doesn't know. */
  isReadOnly: boolean;
}

function toPlan(row: LocalRow<'meal_plans'>): StoredMealPlan | null {
  const stored = parseJsonSafely(row.payload);
  return stored && { plan: parseMealPlan(stored), isReadOnly: isFutureSchema(stored) };
}

/** The person's plans, the last changed first. Each is read once for each time that it changes. */
export const observeLocalMealPlans = (): Live<StoredMealPlan[]> =>
  database
    .get('meal_plans')
    .query(where('deleted_at', '=', 0), sortBy('updated_at', 'desc'))
    .observeWithColumns(['payload', 'updated_at', 'local_sync_status'])
    .map(createRowReader(toPlan));
