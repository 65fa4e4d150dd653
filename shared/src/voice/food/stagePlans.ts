import { capitalizeFoodLabel } from '../../food/nutrition/capitalizeFoodLabel.ts';
import { foodLineSpec, OZ_G } from '../../food/nutrition/foodLineSpec.ts';
import type { FoundFood } from '../../food/nutrition/FoundFood.ts';
import type { MealLineSpec } from '../../food/nutrition/MealLine.ts';
import { toFoodSnapshot } from '../../food/nutrition/toFoodSnapshot.ts';
import { countOf, type SpokenFoodItem } from './SpokenFoodItem.ts';

/** No food has more, so a stated amount that would is a mishearing. */
const KCAL_DENSITY_LIMIT = 950;

/** A line for the tray or the diary, and how many units of it. */
export interface PlannedLine {
  spec: MealLineSpec;
  delta: number;
}

export interface StagePlan extends PlannedLine {
  /** A food of the catalogue, and no estimate. */
  matched: boolean;
}

export interface SpokenWeight {
  grams: number | null;
  /** The person said so. */
  stated: boolean;
}

const finite = (value: number | undefined) =>
  typeof value === 'number' && Number.isFinite(value) ? value : 0;

export function spokenWeight(item: SpokenFoodItem): SpokenWeight {
  const { unit = '', grams } = item;
  const kcal = finite(item.kcal);
  const isLikely = (weight: number) =>
    weight > 0 && !(kcal > 0 && (kcal * 100) / weight > KCAL_DENSITY_LIMIT);
  if (['g', 'ml', 'oz'].includes(unit)) {
    const stated = unit === 'oz' ? countOf(item) * OZ_G : Math.round(countOf(item));
    if (isLikely(stated)) return { grams: stated, stated: true };
  }
  return { grams: isLikely(finite(grams)) ? finite(grams) : null, stated: false };
}

/** A food of the catalogue in the amount that was said; null when nobody knows how much that is. */
export function stagePlanForMatch(
  item: SpokenFoodItem,
  found: FoundFood,
  { grams, stated }: SpokenWeight,
): StagePlan | null {
  const food = toFoodSnapshot(found);
  const count = countOf(item);
  const line = (...[unit, unitGrams, label]: ['g' | 'oz' | 'serving', number, string]) =>
    foodLineSpec(food, unit, unitGrams, label, 'VOICE');
  if (stated && grams !== null) {
    return item.unit === 'oz'
      ? { spec: line('oz', OZ_G, '1 oz'), delta: count, matched: true }
      : { spec: line('g', grams, `${grams} g`), delta: 1, matched: true };
  }
  const kcal = finite(item.kcal);
  const density = food.kcalPer100g ?? 0;
  const portion = kcal > 0 && density > 0 ? (kcal * 100) / density : (grams ?? 0);
  if (!(portion > 0)) return null;
  const isCounted = !['g', 'ml', 'oz'].includes(item.unit ?? '');
  const delta = isCounted ? count : 1;
  const unitGrams = portion / delta;
  const label = isCounted && item.unitName ? `1 ${item.unitName}` : `${Math.round(unitGrams)} g`;
  return { spec: line('serving', unitGrams, label), delta, matched: true };
}

/** What the model makes of a food that the catalogue lacks. Estimates that differ are lines of their own. */
export function stagePlanForEstimate({ name, ...item }: SpokenFoodItem): StagePlan {
  const label = capitalizeFoodLabel(name);
  const whole = (value: number | undefined) => Math.max(0, Math.round(finite(value)));
  const perUnit = {
    kcal: whole(item.kcal),
    proteinG: whole(item.proteinG),
    carbG: whole(item.carbG),
    fatG: whole(item.fatG),
  };
  const lineKey = ['voice', label.toLowerCase(), ...Object.values(perUnit)].join('|');
  return {
    spec: { lineKey, kind: 'quickAdd', name: label, perUnit, loggedVia: 'VOICE' },
    delta: 1,
    matched: false,
  };
}
