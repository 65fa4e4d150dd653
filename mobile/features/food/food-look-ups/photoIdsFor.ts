import type { FoodEngine } from '@corvanta/shared/src/food-engine/FoodEngine';
import { getFoodEngine } from './getFoodEngine';

/** The foods whose pictures may stand for one: its own, then that of the dish it is a variant of. */
export function photoIdsFor(food: string, engine: FoodEngine = getFoodEngine()): string[] {
  const ids = new Set<string>();
  for (let node = engine.ontology.get(food); node && !ids.has(node.id);) {
    ids.add(node.id);
    node = engine.ontology.get(node.extends);
  }
  return [...ids];
}
