/*
 * Reads stored nutrition targets of unknown shape, and gives null unless they hold calories above
 * zero.
 */
import { isRecord } from '../../../utils/isRecord.ts';
import type { PlanTargets } from '../MealPlanDocument.ts';
import { readFinite, readLine, readPositive } from './planValues.ts';

/** Targets without calories are none. */
export function parseTargets(value: unknown): PlanTargets | null {
  const kcal = isRecord(value) ? readPositive(value.kcal) : null;
  if (!isRecord(value) || kcal === null) return null;
  // Missing or negative grams become 0, so -5 gives 0. Fiber is read apart from these and stays
  // null when it has no positive amount.
  const grams = (amount: unknown) => Math.max(0, readFinite(amount) ?? 0);
  return {
    kcal,
    proteinG: grams(value.proteinG),
    carbG: grams(value.carbG),
    fatG: grams(value.fatG),
    fiberG: readPositive(value.fiberG),
    nutritionTargetId: readLine(value.nutritionTargetId, 64),
    capturedAt: readLine(value.capturedAt, 40),
  };
}
