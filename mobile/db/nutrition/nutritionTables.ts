import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type {
  DiaryEntry,
  EatenEntry,
  MacroSnapshot,
} from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { mirrorServerRecord, type Stored } from '../createLocalNutritionTable';
import { database } from '../database';
import { payloadTables } from '../payloadTables';
import { where } from '../record/clauses';
import type { Live } from '../record/live';
import { parseJsonSafely, toEpochMs } from '../rowFunctions';

export const localDiaryEntry = payloadTables.diary_entries;
export const localCustomFood = payloadTables.custom_foods;
export const localRecipe = payloadTables.recipes;
export const localNutritionTarget = payloadTables.nutrition_targets;
export const localDietaryProfile = payloadTables.dietary_profiles;
export const localShoppingList = payloadTables.shopping_lists;
export const localWeightLog = payloadTables.weight_log;

export const upsertLocalDiaryEntry = (entry: Stored<DiaryEntry>) => localDiaryEntry.upsert(entry);
export const deleteLocalDiaryEntry = (diaryEntryId: string) => localDiaryEntry.softDelete(diaryEntryId);

export const observeLocalDiaryEntriesByDate = (date: string) =>
  localDiaryEntry.observeWhere([where('entry_date', '=', date)]);

export const observeLocalDiaryEntriesInRange = (from: string, to: string) =>
  localDiaryEntry.observeWhere([where('entry_date', '>=', from), where('entry_date', '<=', to)]);

/** A list of JSON texts [day, meal, nutrients]. */
const EATEN = `group_concat(json_array(entry_date, meal_slot) || ',' ||
  coalesce(nullif(payload -> '$.macroSnapshot', 'null'), payload -> '$.quickAddMacros', 'null'))`;

/** What was eaten on all days. SQLite takes it out of the entries, which is five times faster than reading them. */
export const observeLocalEatenEntries = (): Live<EatenEntry[]> =>
  database
    .get('diary_entries')
    .query(where('deleted_at', '=', 0))
    .observeValue<string>(EATEN, ['payload'])
    .map(toEatenEntries);

function toEatenEntries(text: string | null): EatenEntry[] {
  const parts = JSON.parse(`[${text ?? ''}]`) as unknown[];
  const entries: EatenEntry[] = [];
  for (let at = 0; at < parts.length; at += 2) {
    const [entryDate, mealSlot] = parts[at] as [string, string];
    entries.push({ entryDate, mealSlot, macroSnapshot: parts[at + 1] as MacroSnapshot | null });
  }
  return entries;
}

export const observeLocalDiaryEntryById = (diaryEntryId: string) =>
  localDiaryEntry.observeWhere([where('diary_entry_id', '=', diaryEntryId)]).map(firstOrNull);

/** What was logged, changed or deleted since an instant in epoch milliseconds, and these entries whenever that was. */
export async function readLocalDiaryChanges(
  since: number,
  ids: readonly string[],
): Promise<{ diaryEntryId: string; entry: DiaryEntry | null }[]> {
  const rows = await database.fetchRaw<{ diaryEntryId: string; deletedAt: number; payload: string }>(
    `SELECT diary_entry_id AS diaryEntryId, deleted_at AS deletedAt, payload FROM diary_entries
     WHERE max(updated_at, deleted_at) >= ? OR diary_entry_id IN (SELECT value FROM json_each(?))`,
    [since, JSON.stringify(ids)],
  );
  return rows.map(({ diaryEntryId, deletedAt, payload }) => ({
    diaryEntryId,
    entry: deletedAt > 0 ? null : parseJsonSafely<DiaryEntry>(payload),
  }));
}

export const mirrorSyncedRecipe = (recipe: Recipe) => mirrorServerRecord(localRecipe, recipe);
export const observeLocalRecipes = () => localRecipe.observeAll();
export const observeLocalRecipeById = (recipeId: string) =>
  localRecipe.observeWhere([where('recipe_id', '=', recipeId)]).map(firstOrNull);

/** Without the steps, and with no more of the ingredients than their names. */
const LISTED = `group_concat(json_set(json_remove(payload, '$.instructions'), '$.ingredients', json((
  SELECT json_group_array(json_object('name', value ->> 'name')) FROM json_each(payload, '$.ingredients')))))`;

/** Recipes as a list shows them. SQLite hands over one text, which is much faster than a row for each. */
export const observeListedRecipes = (): Live<Recipe[]> =>
  database
    .get('recipes')
    .query(where('deleted_at', '=', 0))
    .observeValue<string>(LISTED, ['payload'])
    .map((text) => JSON.parse(`[${text ?? ''}]`) as Recipe[]);

export const mirrorSyncedTarget = (target: NutritionTarget) =>
  mirrorServerRecord(localNutritionTarget, target);
export const observeLocalActiveTarget = () =>
  localNutritionTarget.observeWhere([where('is_active', '=', true)]).map(latest);
export const readLocalActiveTarget = async () =>
  latest(await localNutritionTarget.fetchWhere([where('is_active', '=', true)]));

export const mirrorSyncedDietaryProfile = (profile: DietaryProfile) =>
  mirrorServerRecord(localDietaryProfile, profile);
export const observeLocalActiveDietaryProfile = () =>
  localDietaryProfile.observeWhere([where('is_active', '=', true)]).map(latest);

export const upsertLocalWeightLog = (entry: Stored<WeightLogEntry>) => localWeightLog.upsert(entry);
export const deleteLocalWeightLog = (id: string) => localWeightLog.softDelete(id);
export const observeLocalWeightLogs = () => localWeightLog.observeAll();
/** The ids of those that were deleted, on whichever device. */
export const observeDeletedWeightLogs = (): Live<ReadonlySet<string>> =>
  database
    .get('weight_log')
    .query(where('deleted_at', '>', 0))
    .observeOnlyColumns(['weight_log_id'])
    .map((rows) => new Set(rows.map(({ weightLogId }) => weightLogId)));

/** The times of the weigh-ins since an instant, all in epoch milliseconds. */
export async function readLocalWeightLogTimesSince(since: number): Promise<number[]> {
  const rows = await database.fetchRaw<{ recordedAt: number }>(
    'SELECT recorded_at AS recordedAt FROM weight_log WHERE deleted_at = 0 AND recorded_at >= ?',
    [since],
  );
  return rows.map(({ recordedAt }) => recordedAt);
}

const firstOrNull = <Item>(items: readonly Item[]) => items[0] ?? null;

/** If several are active, the one that the server changed last counts. */
const latest = <Payload extends { updatedAt?: string }>(payloads: readonly Payload[]): Payload | null =>
  firstOrNull(payloads.toSorted((a, b) => toEpochMs(b.updatedAt) - toEpochMs(a.updatedAt)));
