import { noMacros } from '../nutrition/diary/entryMacros.ts';
import { type NutrientPanel, scalePanel, sumPanels } from '../nutrition/nutrients.ts';
import { roundTo } from '../../units/numberText.ts';
import { clamp } from '../../utils/clamp.ts';
import type {
  BuilderIngredient,
  BuilderItem,
  BuilderMenu,
  BuilderModifier,
  BuildSelection,
} from './BuilderMenu.ts';

/** A menu's records by their ids. */
export interface MenuIndex {
  items: ReadonlyMap<string, BuilderItem>;
  ingredients: ReadonlyMap<string, BuilderIngredient>;
  modifiers: ReadonlyMap<string, BuilderModifier>;
}

/** One ingredient of a meal. */
export interface ComposedLine {
  ingredientSourceId: string;
  name: string;
  /** The group it was chosen from; null for what is always in. */
  groupSourceId: string | null;
  isBase: boolean;
  quantity: number;
  modifiers: BuilderModifier[];
  /** How many portions, all in all. */
  factor: number;
  panel: NutrientPanel;
  grams: number | null;
  onTheSide: boolean;
}

export interface ComposedMeal {
  panel: NutrientPanel;
  /** Null when no ingredient's weight is known. */
  totalGrams: number | null;
  lines: ComposedLine[];
}

const MOST_PORTIONS = 20;

const byId = <Entry extends { sourceId: string }>(entries: readonly Entry[]) =>
  new Map(entries.map((entry) => [entry.sourceId, entry]));

export const menuIndexFor = ({ item, ingredients, modifiers }: BuilderMenu): MenuIndex => ({
  items: byId([item]),
  ingredients: byId(ingredients),
  modifiers: byId(modifiers),
});

/** What is in the dish whatever is chosen. */
export const baseIngredientIds = (item: BuilderItem): string[] => [
  ...new Set([
    ...(item.baseIngredientSourceId ? [item.baseIngredientSourceId] : []),
    ...item.alwaysIncludedIngredientSourceIds,
  ]),
];

export const normalizeQuantity = (quantity: number | undefined): number =>
  Number.isFinite(quantity) ? clamp(Math.round(quantity ?? 1), 1, MOST_PORTIONS) : 1;

/** The first group that offers an ingredient. Its place is that of the ingredient in the meal. */
function buildOptionLookup({ optionGroups }: BuilderItem) {
  const lookup = new Map<string, { groupSourceId: string; available: boolean; place: number }>();
  for (const { sourceId, options } of optionGroups) {
    for (const { ingredientSourceId, available } of options) {
      if (lookup.has(ingredientSourceId)) continue;
      lookup.set(ingredientSourceId, { groupSourceId: sourceId, available, place: lookup.size });
    }
  }
  return lookup;
}

/** The meal that a build makes; nothing when it holds what the dish doesn't offer. */
export function composeBuild(
  menu: BuilderMenu,
  index: MenuIndex,
  selections: readonly BuildSelection[],
): ComposedMeal | null {
  const item = index.items.get(menu.item.sourceId);
  if (!item) return null;
  const base = baseIngredientIds(item);
  const offered = buildOptionLookup(item);
  const chosen = selections.filter(({ ingredientSourceId }) => !base.includes(ingredientSourceId));
  if (chosen.some(({ ingredientSourceId }) => !offered.get(ingredientSourceId)?.available)) return null;

  const placeOf = ({ ingredientSourceId }: BuildSelection) => offered.get(ingredientSourceId)?.place ?? 0;
  const parts = [
    // The base has a selection only once something about it was changed.
    ...base.map(
      (id) => selections.find((one) => one.ingredientSourceId === id) ?? { ingredientSourceId: id },
    ),
    ...chosen.toSorted((a, b) => placeOf(a) - placeOf(b)),
  ];
  const lines: ComposedLine[] = [];
  for (const part of parts) {
    const line = lineFor(part, index, {
      isBase: part.ingredientSourceId === item.baseIngredientSourceId,
      groupSourceId: offered.get(part.ingredientSourceId)?.groupSourceId ?? null,
    });
    if (!line) return null;
    lines.push(line);
  }
  const weights = lines.flatMap(({ grams }) => grams ?? []);
  return {
    panel: panelOf(lines),
    totalGrams: weights.length > 0 ? roundTo(sumOf(weights), 1) : null,
    lines,
  };
}

/** A meal must not look lighter than it is: what one ingredient doesn't tell is unknown of the whole. */
function panelOf(lines: readonly ComposedLine[]): NutrientPanel {
  const { total, incomplete } = sumPanels([noMacros(), ...lines.map(({ panel }) => panel)]);
  for (const nutrient of incomplete) total[nutrient] = null;
  return total;
}

function lineFor(
  { ingredientSourceId, modifierSourceIds = [], quantity: asked }: BuildSelection,
  { ingredients, modifiers: known }: MenuIndex,
  place: Pick<ComposedLine, 'isBase' | 'groupSourceId'>,
): ComposedLine | null {
  const ingredient = ingredients.get(ingredientSourceId);
  const modifiers = modifierSourceIds.flatMap((id) => known.get(id) ?? []);
  if (!ingredient || modifiers.length < modifierSourceIds.length) return null;
  const quantity = normalizeQuantity(asked);
  const factor = modifiers.reduce((product, modifier) => product * modifier.factor, quantity);
  const { name, panel, portionGrams } = ingredient;
  return {
    ...place,
    ingredientSourceId,
    name,
    quantity,
    modifiers,
    factor: roundTo(factor, 3),
    panel: scalePanel(panel, factor),
    grams: portionGrams === null ? null : roundTo(portionGrams * factor, 1),
    onTheSide: modifiers.some(({ onTheSide }) => onTheSide),
  };
}

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
