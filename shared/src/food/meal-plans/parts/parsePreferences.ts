/*
 * Rebuilds meal plan preferences from a stored value of unknown shape, so that a damaged or
 * partial one still gives a complete object. Each field is cleaned on its own, and one bad value
 * doesn't cost the others. The template is worked out last, from the cleaned values.
 */
import { clamp } from '../../../utils/clamp.ts';
import { isRecord } from '../../../utils/isRecord.ts';
import { normalizeMealPlanCostTier } from '../costTiers.ts';
import type { MealPlanPreferences, MealTemplateRow } from '../MealPlanDocument.ts';
import { preferencesWithTemplate, templateOf } from '../mealTemplate.ts';
import { PLAN_SLOTS, parsePlanTime } from './parseDays.ts';
import { oneOf, readFinite, readLabels, readLine, readRecords } from './planValues.ts';

const LONGEST_PREP_MINUTES = 1440;

export function parsePreferences(value: unknown): MealPlanPreferences {
  const stored = isRecord(value) ? value : {};
  // Slots that PLAN_SLOTS doesn't have are dropped below, while a slot named twice stays twice.
  const slots: unknown[] = Array.isArray(stored.slots) ? stored.slots : [];
  const minutes = readFinite(stored.maxPrepMinutes);
  const preferences: MealPlanPreferences = {
    mealTemplate: readRecords(stored.mealTemplate).map(parseRow),
    slots: slots.flatMap((slot) => PLAN_SLOTS.find((one) => one === slot) ?? []),
    mealsPerDay: readFinite(stored.mealsPerDay) ?? 0,
    diets: readLabels(stored.diets),
    avoidAllergens: readLabels(stored.avoidAllergens),
    avoidFoods: readLabels(stored.avoidFoods),
    maxPrepMinutes: minutes === null ? null : clamp(minutes, 0, LONGEST_PREP_MINUTES),
    budgetTier: normalizeMealPlanCostTier(stored.budgetTier),
  };
  return preferencesWithTemplate(preferences, templateOf(preferences));
}

/**
 * A bad field never drops the row: an unknown slot becomes SNACK and a missing share 0. A row is
 * on unless stored as exactly false, but locked only when exactly true.
 */
const parseRow = (row: Record<string, unknown>): MealTemplateRow => ({
  id: readLine(row.id, 64) ?? '',
  slot: oneOf(PLAN_SLOTS, row.slot, 'SNACK'),
  name: readLine(row.name),
  sharePct: readFinite(row.sharePct) ?? 0,
  enabled: row.enabled !== false,
  locked: row.locked === true,
  time: parsePlanTime(row.time),
});
