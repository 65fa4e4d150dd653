import type { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { formatQuantity } from '@corvanta/shared/src/food/food-engine/formatQuantity';
import type { FoodNode, Quantity, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import type { FoundFood } from '@corvanta/shared/src/food/nutrition/FoundFood';
import type { NutrientKey } from '@corvanta/shared/src/food/nutrition/nutrients';
import { per100gFields } from '@corvanta/shared/src/food/nutrition/per100gFields';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { phraseKeyIn } from '@corvanta/shared/src/text/phraseKey';
import { spanishKey } from '@corvanta/shared/src/text/spanishKey';
import { type TextToken, tokenize } from '@corvanta/shared/src/text/tokenize';
import { getT } from '#/lib/localization/chosenLanguage';
import { getFoodEngine } from './getFoodEngine';

const MOST = 20;

interface Entry {
  food: string;
  names: { name: string; tokens: TextToken[] }[];
}

/** Names are taken apart once, since each key press looks through all of them. */
const known = new WeakMap<FoodEngine, readonly Entry[]>();

/**
 * Foods that the phone knows by their Spanish names, since the server's catalogue is English. Every word that was typed
 * begins one of a food's name, and a food bears the name that was looked for.
 */
export function findKnownFoods(query: string): FoundFood[] {
  const engine = getFoodEngine();
  const entries = known.get(engine) ?? readEntries(engine);
  known.set(engine, entries);
  const typed = toTokens(query);
  if (typed.length === 0) return [];
  const session = engine.newSession();
  return entries
    .flatMap(({ food, names }) => {
      const name = findName(typed, names);
      return name ? { food, name } : [];
    })
    .toSorted((a, b) => a.name.length - b.name.length)
    .slice(0, MOST)
    .map(({ food, name }) => {
      const item = engine.realizeOne({ key: 'i1', food, origin: 'stated' }, session);
      return toFoundFood(item, name.charAt(0).toUpperCase() + name.slice(1));
    });
}

const readEntries = ({ ontology }: FoodEngine): Entry[] =>
  [...ontology.nodes.values()].flatMap((node) => {
    const food = ontology.classDefault(node.id);
    if (!isShown(node) || food === undefined) return [];
    // "Pan" is what most people mean by it, as long as no food has that very name.
    const usual = food === node.id ? undefined : ontology.get(food);
    if (usual && namesOf(usual).some((name) => isEqual(name, node.name))) return [];
    return { food, names: namesOf(node).map((name) => ({ name, tokens: toTokens(name) })) };
  });

const isShown = ({ kind, implicit, names }: FoodNode) =>
  ['food', 'dish', 'class'].includes(kind) && !implicit && names !== undefined;

const namesOf = ({ name, aliases = [] }: FoodNode) => [name, ...aliases];

const isEqual = (a: string, b: string) => phraseKeyIn(a, spanishKey) === phraseKeyIn(b, spanishKey);

const toTokens = (text: string) => tokenize(text, spanishKey).filter(({ kind }) => kind !== 'punct');

/** The name that was looked for, else one that means the same: who types "zumo" reads "zumo", not "jugo". */
function findName(typed: readonly TextToken[], names: Entry['names']): string | undefined {
  const find = (begins: (token: TextToken, start: TextToken) => boolean) =>
    names.find(({ tokens }) => typed.every((start) => tokens.some((token) => begins(token, start))));
  // "Café" is one before it is a mocha.
  const same = names.find(
    ({ tokens }) =>
      tokens.length === typed.length && tokens.every(({ word }, at) => word === typed[at]?.word),
  );
  const found =
    same ??
    find((token, start) => token.word.startsWith(start.word)) ??
    find((token, start) => token.key === start.key);
  return found?.name;
}

/** A serving is told by its weight. */
function labelOf(qty: Quantity): string | null {
  if (qty.unit === 'serving') return null;
  const count = formatUnitQty(qty.amount);
  const amount =
    qty.unit !== 'piece'
      ? formatQuantity(qty)
      : phrase(qty.amount <= 1 ? '{count} piece' : '{count} pieces', { count });
  return getT()(amount);
}

function toFoundFood({ food = '', qty, grams, nutrients }: RealizedItem, name: string): FoundFood {
  const per100g = (key: NutrientKey) => {
    const amount = nutrients[key];
    return amount === null || grams <= 0 ? null : Math.round((amount * 1000) / grams) / 10;
  };
  return {
    ...toFoodSnapshot({
      foodItemId: `food-${food}`,
      name,
      servingSizeG: Math.round(grams * 10) / 10,
      servingLabel: labelOf(qty),
      ...per100gFields(per100g),
    }),
    isVerified: true,
  };
}
