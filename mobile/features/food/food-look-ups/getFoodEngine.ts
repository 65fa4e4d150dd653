import { FoodEngine } from '@corvanta/shared/src/food-engine/FoodEngine';
import { decodePack, type OntologyPack } from '@corvanta/shared/src/food-engine/pack';
import { FOOD_PACK } from './foodPack.generated';

let shared: FoodEngine | undefined;

/** The one engine that the app understands meals with. It is made when something first needs it. */
export const getFoodEngine = (): FoodEngine =>
  (shared ??= new FoodEngine(decodePack(FOOD_PACK), FOOD_PACK.revision));

/** Which food knowledge is in use. Asking doesn't make the engine. */
export const foodEngineRevision = (): number => shared?.ontology.revision ?? FOOD_PACK.revision;

/**
 * Takes on newer food knowledge. False for a pack that can't be used, and for one that isn't newer: an update of the app
 * may bring more than what was downloaded before it.
 */
export function installFoodPack(pack: OntologyPack): boolean {
  try {
    if (!(pack.revision > foodEngineRevision())) return false;
    const nodes = decodePack(pack);
    if (!nodes.every(({ id, name }) => isText(id) && isText(name))) return false;
    shared = new FoodEngine(nodes, pack.revision);
    return true;
  } catch {
    return false;
  }
}

const isText = (value: unknown) => typeof value === 'string' && value !== '';
