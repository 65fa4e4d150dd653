import { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { ENGLISH } from '@corvanta/shared/src/food/food-engine/language/english';
import { SPANISH } from '@corvanta/shared/src/food/food-engine/language/spanish';
import { withOwnFoods } from '@corvanta/shared/src/food/food-engine/look-ups/ownFoodNodes';
import { decodePack, type OntologyPack } from '@corvanta/shared/src/food/food-engine/pack';
import type { FoodNode } from '@corvanta/shared/src/food/food-engine/types';
import type { CustomFood } from '@corvanta/shared/src/food/nutrition/CustomFood';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import type { Locale } from '#/lib/localization/locales';
import { FOOD_PACK } from './foodPack';

const packs = createListeners();
/** Calls the listener whenever newer food knowledge is in use. */
export const onFoodPack = packs.add;

let own: readonly CustomFood[] = [];
let known: { nodes: readonly FoodNode[]; revision: number } | undefined;
let shared: { engine: FoodEngine; language: Locale } | undefined;

/** The one engine that the app understands meals with, in the person's language. It is made when something first needs it. */
export function getFoodEngine(): FoodEngine {
  const language = chosenLanguage.getSnapshot();
  if (shared?.language !== language) {
    known ??= { nodes: decodePack(FOOD_PACK), revision: FOOD_PACK.revision };
    // Whoever speaks Spanish may still write "two eggs and toast".
    const engine = new FoodEngine(
      withOwnFoods(known.nodes, own, language === 'es-MX' ? 'es' : 'en'),
      known.revision,
      language === 'es-MX' ? [SPANISH, ENGLISH] : [ENGLISH],
    );
    shared = { engine, language };
  }
  return shared.engine;
}

/** Which food knowledge is in use. Asking doesn't make the engine. */
export const foodEngineRevision = (): number => known?.revision ?? FOOD_PACK.revision;

/**
 * Takes on newer food knowledge. False for a pack that can't be used, and for one that isn't newer: an update of the app
 * may bring more than what was downloaded before it.
 */
export function installFoodPack(pack: OntologyPack): boolean {
  try {
    if (!(pack.revision > foodEngineRevision())) return false;
    const nodes = decodePack(pack);
    if (!nodes.every(({ id, name }) => isText(id) && isText(name))) return false;
    known = { nodes, revision: pack.revision };
    shared = undefined;
    packs.tell();
    return true;
  } catch {
    return false;
  }
}

/** Takes on the foods that the person has typed in or put right, in place of those that it had before. */
export function takeOwnFoods(foods: readonly CustomFood[]) {
  if (isAlike(foods, own)) return;
  own = foods;
  shared = undefined;
  packs.tell();
}

const isText = (value: unknown) => typeof value === 'string' && value !== '';
