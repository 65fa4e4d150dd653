import { truthfulMarks } from '../diets/recipeContents.ts';
import type { MealPlanLibrary, MealPlanOption } from './MealPlanDocument.ts';

const MOST_TAGS = 3;

/** What a choice suits, such as vegan eaters, as its recipes and foods tell. */
export function optionTags(
  { items }: Pick<MealPlanOption, 'items'>,
  { recipes, foods }: MealPlanLibrary,
): string[] {
  const tags = items.flatMap(({ snapshotKey }) => {
    const recipe = snapshotKey ? recipes[snapshotKey] : undefined;
    const food = snapshotKey ? foods[snapshotKey] : undefined;
    return [...(recipe ? truthfulMarks(recipe) : []), ...(food?.dietBadges ?? [])];
  });
  return [...new Set(tags)].slice(0, MOST_TAGS);
}
