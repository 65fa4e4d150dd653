import { foodKey } from '@corvanta/shared/src/food/nutrition/foodKey';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import type { FoodServing, RecentFood } from '@corvanta/shared/src/food/nutrition/diary/RecentFood';
import { recentFoodsOf } from '@corvanta/shared/src/food/nutrition/diary/recentFoodsOf';
import { toOwnFoods, withOwnFoods } from '@corvanta/shared/src/food/nutrition/ownFoods';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { database } from '../database';
import { sortBy, take, where } from '../record/clauses';
import { parseJsonSafely, prepareSave, toEpochMs } from '../rowFunctions';
import { surroundings } from '../surroundings';
import { localCustomFood, localDiaryEntry } from './nutritionTables';

const MOST_RECENT = 200;
const DIARY_DAYS = 30;

interface Kept {
  food: FoodSnapshot;
  serving: FoodServing;
}

const recentFoods = database.get('recent_foods');

export interface FoodUse {
  food: FoodSnapshot;
  /** ISO 8601 text. */
  usedAt: string;
  serving: FoodServing;
}

/** Remembers what a person ate, and how much of it. */
export async function recordFoodUses(userId: string, uses: readonly FoodUse[]): Promise<void> {
  const byKey = new Map(uses.map((use) => [foodKey(use.food), use]));
  await database.write(async () => {
    const rows = await recentFoods
      .query(where('user_id', '=', userId), where('food_key', 'in', [...byKey.keys()]))
      .fetch();
    const saves = [...byKey].map(([key, { food, usedAt, serving }]) => {
      const row = rows.find((one) => one.foodKey === key);
      return prepareSave(recentFoods, row, (change) => {
        change.userId = userId;
        change.foodKey = key;
        change.times = (row?.times ?? 0) + 1;
        change.lastUsedAt = Math.max(row?.lastUsedAt ?? 0, toEpochMs(usedAt));
        change.payload = JSON.stringify({ food, serving } satisfies Kept);
      });
    });
    await database.batch(saves);
  });
}

/** The last one first, and one's own foods as they are now. Foods that only the diary knows, since another device logged them, are among them. */
export async function readRecentFoods(userId: string | null): Promise<RecentFood[]> {
  if (!userId) return [];
  const firstDay = addDaysYmd(toLocalYmd(new Date(surroundings.now())), -DIARY_DAYS);
  const [rows, entries, ownFoods] = await Promise.all([
    recentFoods
      .query(where('user_id', '=', userId), sortBy('last_used_at', 'desc'), take(MOST_RECENT))
      .fetch(),
    localDiaryEntry.fetchWhere([where('entry_date', '>=', firstDay)]),
    localCustomFood.fetchWhere([]),
  ]);
  const inDiary = new Map(recentFoodsOf(entries).map((recent) => [recent.key, recent]));
  const kept = rows.flatMap((row): RecentFood[] => {
    const { food, serving } = parseJsonSafely<Kept>(row.payload) ?? {};
    if (!food) return [];
    return [
      {
        key: row.foodKey,
        food,
        lastUsedTime: row.lastUsedAt,
        // This device may be new, and the food an old friend.
        useCount: Math.max(row.times, inDiary.get(row.foodKey)?.useCount ?? 0),
        lastServing: serving ?? null,
      },
    ];
  });
  const all = new Map([...inDiary, ...kept.map((recent) => [recent.key, recent] as const)]);
  return withOwnFoods([...all.values()], toOwnFoods(ownFoods)).toSorted(
    (a, b) => b.lastUsedTime - a.lastUsedTime,
  );
}
