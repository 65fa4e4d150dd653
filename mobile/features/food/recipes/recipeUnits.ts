import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';

const KEY = 'recipe-units-choice';

const choice = createExternalStore<MeasurementSystem | null>({ initialValue: null });
let hasChosen = false;

/** Reads at the start what was chosen before. Who chooses sooner than that has the last word. */
export function initRecipeUnits() {
  keyValueStore
    .get(KEY)
    .then((stored) => {
      if (!hasChosen && (stored === 'metric' || stored === 'imperial')) choice.set(stored);
    })
    .catch(() => {}); // the person's own units stay
}

export function setRecipeUnits(system: MeasurementSystem) {
  hasChosen = true;
  choice.set(system);
  keyValueStore.set(KEY, system).catch(() => {}); // it lasts until the app closes
}

/** In which units recipes and shopping lists tell amounts: the person's own until they choose others. */
export function useRecipeUnits() {
  const chosen = useExternalStore(choice);
  const { measurementSystem } = useNutritionIdentity();
  return { system: chosen ?? measurementSystem, setSystem: setRecipeUnits };
}
