import { AVOIDANCES } from './avoidances.table.ts';
import { DEFAULT_MEAL_DIET_KEY, MEAL_DIETS } from './dietOptions.table.ts';

const keyOf = (label: string) => label.trim().toLowerCase();
const includes = (list: readonly string[], label: string) => list.some((one) => keyOf(one) === keyOf(label));
const addMissing = (list: readonly string[], added: readonly string[]) =>
  added.reduce<string[]>((all, label) => (includes(all, label) ? all : [...all, label]), [...list]);

const labelOfDiet = (key: string) => MEAL_DIETS.find((diet) => diet.key === key)?.label.source ?? 'Balanced';
const dietOfLabel = (label: string) => MEAL_DIETS.find((diet) => keyOf(diet.label.source) === keyOf(label));

/** The diet that a profile names, as far as it is one that is offered. */
export const dietKeyOf = (diets: readonly string[] | undefined) =>
  diets?.flatMap((label) => dietOfLabel(label)?.key ?? [])[0] ?? DEFAULT_MEAL_DIET_KEY;

/** The profile's diets with another choice. What the person named themselves stays. */
export function mergeMealDietProfile(diets: readonly string[], key: string, isChanged: boolean): string[] {
  if (!isChanged) return [...diets];
  const chosen = labelOfDiet(key);
  const replaced = diets.findIndex(dietOfLabel);
  return replaced < 0 ? [chosen, ...diets] : diets.with(replaced, chosen);
}

const allergensOf = (labels: readonly string[]): string[] =>
  labels.flatMap(
    (label) => AVOIDANCES.find((one) => keyOf(one.label.source) === keyOf(label))?.allergens ?? [],
  );

interface AvoidanceAnswer {
  existingAvoidFoods: readonly string[];
  existingAvoidAllergens: readonly string[];
  /** What was chosen when the question opened. */
  initialLabels: readonly string[];
  /** What was chosen when it closed. */
  selectedLabels: readonly string[];
}

/** The profile's foods and allergens with what was chosen and what was taken back. All others stay. */
export function mergeMealAvoidanceProfile({
  existingAvoidFoods,
  existingAvoidAllergens,
  initialLabels,
  selectedLabels,
}: AvoidanceAnswer): { avoidFoods: string[]; avoidAllergens: string[] } {
  const selected = selectedLabels.filter(keyOf);
  const removed = initialLabels.filter((label) => keyOf(label) && !includes(selected, label));
  const added = selected.filter((label) => !includes(initialLabels, label));
  const stillAvoided = allergensOf(selected);
  const dropped = allergensOf(removed).filter((code) => !stillAvoided.includes(code));
  return {
    avoidFoods: addMissing(
      existingAvoidFoods.filter((food) => !includes(removed, food)),
      added,
    ),
    avoidAllergens: [
      ...new Set([
        ...existingAvoidAllergens.filter((code) => !dropped.includes(code)),
        ...allergensOf(added),
      ]),
    ],
  };
}

/** What a profile avoids, as the labels that stand for it. */
export function getProfileAvoidanceLabels(
  avoidFoods: readonly string[] = [],
  avoidAllergens: readonly string[] = [],
): string[] {
  const offered = AVOIDANCES.map(({ label }) => label.source);
  const foods = avoidFoods
    .filter(keyOf)
    .map((food) => offered.find((label) => keyOf(label) === keyOf(food)) ?? food.trim());
  const labels = addMissing([], foods);
  const missing = avoidAllergens.filter((code) => !allergensOf(labels).includes(code));
  const standIns = missing.flatMap(
    (code) =>
      AVOIDANCES.find(({ allergens = [] }) => allergens.some((one) => one === code))?.label.source ?? [],
  );
  return addMissing(labels, standIns);
}

const PLACES: Readonly<Record<string, string>> = {
  home: 'cooking at home',
  delivery: 'ordering delivery',
  out: 'eating out',
};

/** Tells the plan assistant in English where a person eats. Null when they said nothing. */
export function guidanceFromEatPlaces(places: readonly string[]): string | null {
  const phrases = places.flatMap((place) => (Object.hasOwn(PLACES, place) ? (PLACES[place] ?? []) : []));
  return phrases.length > 0 ? `I usually eat by ${phrases.join(', ')}.` : null;
}
