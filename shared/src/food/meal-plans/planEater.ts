import { isPacked, refusedInRecipe, tellsContents, unknownFoods } from '../diets/recipeContents.ts';
import { sortAvoidedFoods } from '../diets/readAvoidedFoods.ts';
import { type Eater, refusedIn } from '../diets/refusedIn.ts';
import { type Phrase, phraseFromData } from '../../localization/phrase.ts';
import { getProfileAvoidanceLabels } from '../nutrition/dietaryAnswers.ts';
import type { DietaryProfile } from '../nutrition/DietaryProfile.ts';
import type {
  MealPlanDocument,
  MealPlanItem,
  MealPlanLibrary,
  MealPlanPreferences,
} from './MealPlanDocument.ts';

/** Whom a plan is for: the person's own answers, and the plan's on top. */
export const planEater = (
  profile: DietaryProfile | null | undefined,
  { diets = [], avoidAllergens = [], avoidFoods = [] }: MealPlanPreferences,
): Required<Eater> => ({
  diets: [...(profile?.diets ?? []), ...diets],
  avoidAllergens: [...(profile?.avoidAllergens ?? []), ...avoidAllergens],
  avoidFoods: [...(profile?.avoidFoods ?? []), ...avoidFoods],
});

/** What is left out of a new plan. Foods that nobody here knows can't be. */
export const leftOutFor = ({ avoidFoods, avoidAllergens }: Required<Eater>): Phrase[] =>
  sortAvoidedFoods(getProfileAvoidanceLabels(avoidFoods, avoidAllergens)).known.map((label) =>
    phraseFromData(label),
  );

/** What a planned item has that the person doesn't eat. */
export function refusedInItem(
  item: MealPlanItem,
  { recipes, foods }: MealPlanLibrary,
  eater: Eater | null,
): Phrase[] {
  switch (item.kind) {
    case 'RECIPE': {
      const recipe = recipes[item.snapshotKey];
      return recipe ? refusedInRecipe(recipe, eater) : [];
    }
    case 'FOOD':
      return refusedIn({ name: foods[item.snapshotKey]?.name ?? '' }, eater);
    case 'QUICK_ADD':
      return refusedIn({ name: item.title }, eater);
    case 'NOTE':
      return [];
  }
}

/** What of a plan nobody knows: typed calories, packages whose names don't tell what they are, and what is in them. */
export function unknownInPlan({ days, library }: MealPlanDocument): string[] {
  const items = days.flatMap(({ meals }) =>
    meals.flatMap(({ options }) => options.flatMap((option) => option.items)),
  );
  return [
    ...new Set([
      ...Object.values(library.recipes).flatMap(({ name, ingredients, allergens }) =>
        allergens === null ? name : unknownFoods(name, ingredients),
      ),
      ...Object.values(library.foods).flatMap((food) =>
        isPacked(food) && !tellsContents(food.name) ? food.name : [],
      ),
      ...items.flatMap(({ kind, title }) => (kind === 'QUICK_ADD' ? title : [])),
    ]),
  ];
}

/** Nobody promises what such a plan is free of. A brand's cookies may have anything, and so may cookies. */
export const hasUnknownFood = (plan: MealPlanDocument): boolean =>
  unknownInPlan(plan).length > 0 ||
  Object.values(plan.library.foods).some(({ name, brand }) => brand || !tellsContents(name)) ||
  Object.values(plan.library.recipes).some(({ ingredients }) => ingredients.some(isPacked));

/** What any dish of a plan has that the person doesn't eat, each once. */
export function refusedInPlan({ days, library }: MealPlanDocument, eater: Eater | null): Phrase[] {
  const items = days.flatMap(({ meals }) =>
    meals.flatMap(({ options }) => options.flatMap((option) => option.items)),
  );
  const refused = items.flatMap((item) => refusedInItem(item, library, eater));
  return [...new Map(refused.map((food) => [food.source, food])).values()];
}
