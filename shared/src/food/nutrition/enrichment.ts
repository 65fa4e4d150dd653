import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { DiaryEntry, MacroSnapshot } from './diary/DiaryEntry.ts';

/** After two weeks nobody estimates what an entry lacks any more. */
export const PENDING_MAX_AGE_MS = 1_209_600_000;

export const CORE_NUTRIENT_FIELDS = ['fiberG', 'sugarG', 'saturatedFatG', 'sodiumMg'] as const;
export type CoreNutrient = (typeof CORE_NUTRIENT_FIELDS)[number];

export const CORE_NUTRIENT_LABELS: Record<CoreNutrient, Phrase> = {
  fiberG: phrase('Fiber'),
  sugarG: phrase('Sugar'),
  saturatedFatG: phrase('Sat. fat'),
  sodiumMg: phrase('Sodium'),
};

export type EnrichmentDisplay =
  | { kind: 'estimated'; fields: CoreNutrient[] }
  | { kind: 'pending'; missing: CoreNutrient[] };

type Snapshot = MacroSnapshot | null | undefined;

export const missingCoreNutrients = (snapshot: Snapshot) =>
  CORE_NUTRIENT_FIELDS.filter((field) => snapshot?.[field] == null);

export const isEstimatedField = (snapshot: Snapshot, field: string) =>
  snapshot?.enrichment === 'enriched' && Boolean(snapshot.enrichedFields?.includes(field));

/** What the server has estimated of an entry, or may still estimate. */
export function entryEnrichmentDisplay(
  entry: DiaryEntry | null | undefined,
  now: number,
): EnrichmentDisplay | null {
  if (!entry || !isOfFood(entry)) return null;
  const { macroSnapshot, loggedAt } = entry;
  if (macroSnapshot?.enrichment) {
    const fields = (macroSnapshot.enrichedFields ?? []).filter(isCoreNutrient);
    const isEstimated = macroSnapshot.enrichment === 'enriched' && fields.length > 0;
    return isEstimated ? { kind: 'estimated', fields } : null;
  }
  if (now - Date.parse(loggedAt ?? '') > PENDING_MAX_AGE_MS) return null;
  const missing = missingCoreNutrients(macroSnapshot);
  return missing.length > 0 ? { kind: 'pending', missing } : null;
}

const isCoreNutrient = (field: string): field is CoreNutrient =>
  CORE_NUTRIENT_FIELDS.some((known) => known === field);

/** Typed calories are of no food that anybody could look up. */
function isOfFood(entry: DiaryEntry) {
  const { foodItemId, offFoodId, customFoodId, recipeId } = entry;
  if (foodItemId || offFoodId || customFoodId || recipeId) return true;
  const isTyped = Boolean(entry.quickAddMacros) || entry.loggedVia === 'QUICK_ADD';
  return !isTyped && Boolean(entry.macroSnapshot?.name?.trim()) && (entry.quantityGrams ?? 0) > 0;
}
