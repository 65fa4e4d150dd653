import { COOKED_MARK } from '../../food-search/scoreRelevance.ts';
import type { CustomFood } from '../../nutrition/CustomFood.ts';
import { customFoodSnapshot } from '../../nutrition/customFoodSnapshot.ts';
import { parseServingCount } from '../../nutrition/parseServingCount.ts';
import { phraseKey } from '../../../text/phraseKey.ts';
import type { FoodNode, MealLanguageId, MeasureUnit, Portion } from '../types.ts';
import { toCatalogFood } from './outsideFoods.ts';

/** Before all others of its name. */
const FIRST = 999;

/**
 * The food knowledge with what somebody has typed in or put right themselves. By its name in their language, that is what
 * they mean: a known food keeps its place and has their numbers.
 */
export function withOwnFoods(
  nodes: readonly FoodNode[],
  own: readonly CustomFood[],
  language: MealLanguageId = 'en',
): readonly FoodNode[] {
  if (own.length === 0) return nodes;
  const all = new Map(nodes.map((node) => [node.id, node]));
  const byName = readNames(nodes, language);
  for (const food of own) {
    const name = (food.name ?? '').replace(COOKED_MARK, '');
    const node = name && toCatalogFood({ ...customFoodSnapshot(food), isVerified: true });
    if (!node) continue;
    const named = all.get(byName.get(phraseKey(name)) ?? '');
    const kind = named?.kind === 'class' ? named : undefined;
    const known = kind ? undefined : named;
    // A cup of it weighs what a cup of it weighs.
    const like = known ?? all.get(kind?.default ?? '');
    const id = known?.id ?? `own:${food.customFoodId}`;
    all.set(id, {
      ...node,
      name,
      ...(kind && { isA: [kind.id] }),
      ...(like?.serving && { serving: like.serving }),
      ...known,
      id,
      rank: FIRST,
      aliases: [...(known?.aliases ?? []), ...(food.brand ? [`${food.brand} ${name}`] : [])],
      portions: [...portionsOf(food), ...((like ?? node).portions ?? [])],
      ...(node.nutrition && { nutrition: node.nutrition }),
    });
  }
  return [...all.values()];
}

/** Of several with one name, the food counts, then the dish. */
const KINDS: readonly FoodNode['kind'][] = ['food', 'product', 'dish', 'class'];

function readNames(nodes: readonly FoodNode[], language: MealLanguageId) {
  const byName = new Map<string, string>();
  for (const { id, name, names } of KINDS.flatMap((kind) => nodes.filter((node) => node.kind === kind))) {
    const key = phraseKey(names?.[language]?.[0] ?? name);
    if (!byName.has(key)) byName.set(key, id);
  }
  return byName;
}

const MEASURES: readonly MeasureUnit[] = ['slice', 'cup', 'tbsp', 'tsp'];

/** By a label with "2 slices" of 90 g, one weighs 45 g. One with "100 g" doesn't tell what anything weighs. */
function portionsOf({ servingLabel, servingSizeG }: CustomFood): Portion[] {
  const one = servingSizeG ? parseServingCount(servingLabel, servingSizeG) : null;
  if (!one || !servingSizeG || ['g', 'ml', 'oz', 'fl oz'].includes(one.unit)) return [];
  return [
    { unit: MEASURES.find((unit) => unit === one.unit) ?? 'piece', grams: one.unitGrams },
    { unit: 'serving', grams: servingSizeG },
  ];
}
