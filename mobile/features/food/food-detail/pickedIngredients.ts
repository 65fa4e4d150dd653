import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { FoodSelection } from './foodAmount';

/** Hands foods from the search to the page that asked for them. They wait while nobody listens. */
function createFoodHandOff() {
  const listeners = createListeners<[selection: FoodSelection]>();
  let waiting: FoodSelection[] = [];
  const names = createExternalStore<readonly string[]>({ initialValue: [] });
  return {
    /** What was picked since the search began, for the search to tell. */
    names,
    emit: (selection: FoodSelection): void => {
      names.update((picked) => [...picked, selection.food.name]);
      if (listeners.all().length === 0) waiting.push(selection);
      else listeners.tell(selection);
    },
    /** Gets what has waited, then all that follows. Returns a function that stops listening. */
    listen: (listener: (selection: FoodSelection) => void): (() => void) => {
      const stop = listeners.add(listener);
      const arrived = waiting;
      waiting = [];
      arrived.forEach(listener);
      return stop;
    },
    /** Begins a search with nothing: what an earlier page never got must not end in the next one. */
    forget: (): void => {
      waiting = [];
      names.set([]);
    },
  };
}

const forRecipe = createFoodHandOff();
const forPlan = createFoodHandOff();

/** Where picked foods go: into the recipe that is being written, or into a meal plan. */
export const pickedFoods = { recipe: forRecipe, plan: forPlan };

export const emitRecipeIngredientSelected = forRecipe.emit;
export const onRecipeIngredientSelected = forRecipe.listen;
export const forgetPickedIngredients = forRecipe.forget;

export const emitMealPlanFoodPicked = forPlan.emit;
export const onMealPlanFoodPicked = forPlan.listen;
