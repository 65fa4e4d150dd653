import { allergensAmong, contentsOfDish } from '@corvanta/shared/src/food/diets/foodContents';
import type {
  MealPlanDocument,
  MealPlanItem,
  MealPlanLibrary,
} from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { PublicMealPlan } from '@corvanta/shared/src/food/meal-plans/mealPlanAnswers';

/** What strangers may see of a plan: the food, and nothing of the person. */
export const toPublicPlan = (
  plan: MealPlanDocument,
  { slug, creatorProfile }: Pick<PublicMealPlan, 'slug' | 'creatorProfile'>,
): PublicMealPlan => ({
  ...plan,
  notes: null,
  startDate: null,
  isActive: false,
  targets: null,
  preferences: {},
  days: plan.days.map((day) => ({
    ...day,
    notes: null,
    targets: null,
    meals: day.meals.map((meal) => ({
      ...meal,
      notes: null,
      logged: null,
      items: withoutNotes(meal.items),
      options: meal.options.map((option) => ({
        ...option,
        notes: null,
        items: withoutNotes(option.items),
      })),
    })),
  })),
  allergens: allergensIn(plan.library),
  slug: slug ?? null,
  creatorProfile: creatorProfile ?? null,
});

/** Of the recipes, and of single foods as such are usually made: a cheesecake has eggs. */
function allergensIn({ recipes, foods }: MealPlanLibrary): string[] {
  const cooked = Object.values(recipes).flatMap(({ name, ingredients, allergens }) => [
    ...(allergens ?? []),
    ...allergensAmong(contentsOfDish(name, namesOf(ingredients))),
  ]);
  const eaten = Object.values(foods).flatMap(({ name }) => allergensAmong(contentsOfDish(name)));
  return [...new Set([...cooked, ...eaten])];
}

const namesOf = (foods: readonly { name: string }[]) => foods.map(({ name }) => name);

const withoutNotes = (items: readonly MealPlanItem[]): MealPlanItem[] =>
  items.filter(({ kind }) => kind !== 'NOTE').map((item) => ({ ...item, notes: null }));
