/*
 * Turns a composed build into the line that the meal tray holds. The line's key ends in a
 * fingerprint of the selections, so equal builds share a key whatever the order of their parts.
 */
import { foodLineSpec } from '../nutrition/foodLineSpec.ts';
import type { FoodLineSpec } from '../nutrition/MealLine.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import type { ComposedMeal } from './composeBuild.ts';
import { panelFood } from './panelFood.ts';

/** The same for the same build, in whatever order its parts were chosen. */
export function selectionFingerprint(selections: readonly BuildSelection[]): string {
  // Modifiers are sorted within a part, then the parts among themselves. A quantity of 1 is left
  // out, so it equals a missing one.
  const text = selections
    .map(({ ingredientSourceId, modifierSourceIds = [], quantity = 1 }) =>
      [
        [ingredientSourceId, ...modifierSourceIds.toSorted()].join('*'),
        quantity === 1 ? '' : `x${quantity}`,
      ].join(''),
    )
    .toSorted()
    .join('|');
  let hash = 0;
  // Stays within 32 bits; "ab" gives 97 * 31 + 98 = 3105, which is "2e9" in base 36.
  for (let at = 0; at < text.length; at += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return (hash >>> 0).toString(36);
}

/** A build as a line of the meal tray. Other choices are another line. */
export function buildQueueLineSpec(
  { brand, item }: Pick<BuilderMenu, 'brand' | 'item'>,
  { panel, totalGrams }: ComposedMeal,
  selections: readonly BuildSelection[],
): FoodLineSpec {
  const dish = item.itemType?.toLowerCase() ?? 'order';
  // A selection of the base only says how it is served, so it is no choice.
  const choices = selections.filter((one) => one.ingredientSourceId !== item.baseIngredientSourceId).length;
  const servingLabel = choices > 0 ? `1 ${dish} · ${choices} choice${choices === 1 ? '' : 's'}` : `1 ${dish}`;
  const food = panelFood(brand.name, { ...item, panel, grams: totalGrams, servingLabel });
  // A weight that is null or zero becomes 100 grams.
  const spec = foodLineSpec(food, 'serving', totalGrams || 100, servingLabel, 'BRAND_BUILDER');
  return { ...spec, lineKey: `${spec.lineKey}|${selectionFingerprint(selections)}` };
}
