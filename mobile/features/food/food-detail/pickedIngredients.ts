import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { FoodSelection } from './foodAmount';

const listeners = createListeners<[selection: FoodSelection]>();
let waiting: FoodSelection[] = [];

/** What was picked since the search began, for the search to tell. */
export const pickedNames = createExternalStore<readonly string[]>({ initialValue: [] });

/** Hands a food to the recipe that is being written. It waits while nobody listens. */
export function emitRecipeIngredientSelected(selection: FoodSelection): void {
  pickedNames.update((names) => [...names, selection.food.name]);
  if (listeners.all().length === 0) waiting.push(selection);
  else listeners.tell(selection);
}

/** Gets what has waited, then all that follows. Returns a function that stops listening. */
export function onRecipeIngredientSelected(listener: (selection: FoodSelection) => void): () => void {
  const stop = listeners.add(listener);
  const arrived = waiting;
  waiting = [];
  arrived.forEach(listener);
  return stop;
}

/** Begins a search with nothing: what an earlier recipe never got must not end in the next one. */
export function forgetPickedIngredients(): void {
  waiting = [];
  pickedNames.set([]);
}
