import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { formerlyShared } from '#/lib/stores/formerlyShared';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const choice = createPersonalStore<MeasurementSystem | null>(
  null,
  formerlyShared('recipe-units-choice', (stored) =>
    stored === 'metric' || stored === 'imperial' ? stored : null,
  ),
);

export const setRecipeUnits = (system: MeasurementSystem) =>
  void choice.update(() => system).catch(reportUnexpected); // it lasts until the app closes

/** In which units recipes and shopping lists tell amounts: the person's own until they choose others. */
export function useRecipeUnits() {
  const chosen = useExternalStore(choice);
  const { measurementSystem } = useNutritionIdentity();
  return { system: chosen ?? measurementSystem, setSystem: setRecipeUnits };
}
