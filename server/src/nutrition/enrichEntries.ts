import type { DiaryEntry, MacroSnapshot } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { entryEnrichmentDisplay } from '@corvanta/shared/src/nutrition/enrichment';
import type { FoodSnapshot } from '@corvanta/shared/src/nutrition/FoodSnapshot';
import { scaleSnapshot } from '@corvanta/shared/src/nutrition/scaleSnapshot';
import { getFoodCatalogue } from '../foods/foodCatalogue.ts';
import type { SyncRows } from '../sync/syncRows.ts';

const DAY_MS = 86_400_000;
/** People see that a value is looked up before it is there. */
const DELAY_MS = 3000;
/** Older meals stay as they are: a device would fetch years of them anew. */
const OLDEST_DAYS = 3;

/** Estimates what a person's latest entries lack. Their devices get it with the next pull. */
export function enrichEntries(rows: SyncRows, userId: string, now: number) {
  const since = new Date(now - OLDEST_DAYS * DAY_MS).toISOString();
  for (const { id, version, payload } of rows.listEatenSince(userId, now - DAY_MS, since)) {
    const enriched = version <= now - DELAY_MS && enrichEntry(JSON.parse(payload) as DiaryEntry, now);
    if (enriched) rows.put(userId, 'diary_entries', id, JSON.stringify(enriched));
  }
}

/** The entry with estimates for what is missing, or null when it needs none. Energy and macros never change. */
export function enrichEntry(entry: DiaryEntry, now: number, find = findFood): DiaryEntry | null {
  const display = entryEnrichmentDisplay(entry, now);
  if (display?.kind !== 'pending') return null;
  const food = find(entry);
  const known: MacroSnapshot = food ? scaleSnapshot(food, entry.quantityGrams ?? 0) : {};
  const enrichedFields = display.missing.filter((field) => known[field] !== undefined);
  return {
    ...entry,
    macroSnapshot: {
      ...entry.macroSnapshot,
      ...Object.fromEntries(enrichedFields.map((field) => [field, known[field]])),
      ...(enrichedFields.length > 0
        ? { enrichment: 'enriched', enrichedFields }
        : { enrichment: 'unavailable' }),
    },
  };
}

/** By its id, or else by its name. A recipe has no weight that could be scaled. */
function findFood({ foodItemId, quantityGrams, macroSnapshot }: DiaryEntry): FoodSnapshot | undefined {
  if (!quantityGrams) return undefined;
  const name = macroSnapshot?.name?.toLowerCase();
  const foods = getFoodCatalogue().map(({ food }) => food);
  return (
    foods.find((food) => food.foodItemId === foodItemId) ??
    foods.find((food) => food.name.toLowerCase() === name)
  );
}
