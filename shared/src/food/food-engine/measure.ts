import type { Ontology } from './Ontology.ts';
import type { FoodNode, ItemSize, MeasureUnit, Quantity } from './types.ts';

const OUNCE_G = 28.349523125;

/** Millilitres of what is measured by volume. */
const VOLUMES: Partial<Record<MeasureUnit, number>> = {
  ml: 1,
  cup: 240,
  'fl-oz': 29.5735,
  tbsp: 15,
  tsp: 5,
};

/** How much a size changes what one weighs, where nothing better is known. */
const USUAL_SCALE: Record<ItemSize, number> = {
  mini: 0.35,
  small: 0.75,
  medium: 1,
  large: 1.3,
  'extra-large': 1.6,
};

export const sizeScaleOf = (ontology: Ontology, food: string, size: ItemSize | undefined) =>
  size === undefined ? 1 : (ontology.inherited(food, 'sizeScale')?.[size] ?? USUAL_SCALE[size]);

/** What a food weighs at an amount. */
export function toGrams(
  ontology: Ontology,
  node: FoodNode,
  { amount, unit }: Quantity,
  size?: ItemSize,
): number {
  return amount * gramsOfOne(ontology, node, unit, size);
}

/** The amount people eat when they don't say one. */
export function usualAmount(ontology: Ontology, node: FoodNode, size?: ItemSize): Quantity {
  // "Large fries" are measured in what has sizes.
  const sized = size && node.portions?.find((portion) => portion.size === size);
  if (sized) return { amount: 1, unit: sized.unit };
  const serving = ontology.inherited(node.id, 'serving');
  if (serving) return serving;
  const portion = usualPortion(node);
  return portion ? { amount: 1, unit: portion.unit } : { amount: 100, unit: 'g' };
}

function gramsOfOne(
  ontology: Ontology,
  node: FoodNode,
  unit: MeasureUnit,
  size: ItemSize | undefined,
): number {
  if (unit === 'g') return 1;
  if (unit === 'oz') return OUNCE_G;
  const portions = node.portions ?? [];
  const fitting = portions.filter((portion) => portion.unit === unit);
  // "Two large colas" are counted in what has sizes.
  const inSizes = fitting.length === 0 && (unit === 'piece' || unit === 'serving') ? portions : fitting;
  const sized = size && inSizes.find((portion) => portion.size === size);
  if (sized) return sized.grams;
  const scale = sizeScaleOf(ontology, node.id, size);
  const plain = fitting.find(({ size: its }) => its === undefined || its === 'medium') ?? fitting[0];
  if (plain) return plain.grams * scale;

  const volume = VOLUMES[unit];
  if (volume !== undefined) return volume * densityOf(ontology, node);
  // A piece of bread is a slice, a bottle of juice is its usual serving.
  if (unit === 'serving') {
    const serving = ontology.inherited(node.id, 'serving');
    if (serving && serving.unit !== 'serving') return toGrams(ontology, node, serving, size);
  }
  return (usualPortion(node)?.grams ?? 100) * scale;
}

const usualPortion = ({ portions = [] }: FoodNode) =>
  portions.find(({ default: isDefault }) => isDefault) ?? portions[0];

/** Grams of a millilitre, from a cup or spoon that is known, else from its kind of food. */
function densityOf(ontology: Ontology, node: FoodNode): number {
  for (const { unit, grams } of node.portions ?? []) {
    const volume = VOLUMES[unit];
    if (volume) return grams / volume;
  }
  return ontology.inherited(node.id, 'density') ?? 1;
}

/** How much of a food goes with another: with its kind, else on top of anything. */
export function amountWith(ontology: Ontology, food: string, host = ''): Quantity | undefined {
  const roles = ontology.inherited(food, 'roles') ?? {};
  const kind = Object.keys(roles).find((role) => ontology.isA(host, role));
  return roles[kind ?? 'topping'];
}

/** Whether a food can be measured in a unit without guessing. */
export const hasMeasure = (node: FoodNode | undefined, unit: MeasureUnit) =>
  unit === 'g' || unit === 'oz' || (node?.portions?.some((portion) => portion.unit === unit) ?? false);

/** Whether an amount still makes sense for another food: everything can be counted. */
export const keepsMeasure = (node: FoodNode | undefined, unit: MeasureUnit) =>
  unit === 'piece' || unit === 'serving' || hasMeasure(node, unit);
