/*
 * Each row lays its wishes over the same week and compares the whole text, so a changed word or
 * space fails. The rows cover the fallbacks for zero calories and blank guidance, and a diet
 * without a wording, which is written as given.
 */
import { expect, test } from 'vitest';
import { buildMealPlanRequest, type MealPlanRequestInput } from './buildMealPlanRequest.ts';

const week: MealPlanRequestInput = { mode: 'build', notes: '', diets: [], days: 7 };
/**
 * Holds only while mealsPerDay is unset, since its sentence would come between these two.
 */
const END =
  'Give me breakfast, lunch and dinner every day, plus a snack where it helps hit the calories. ' +
  'Vary it across the week rather than repeating the same dinner.';

test.each<[string, Partial<MealPlanRequestInput>, string]>([
  [
    'a plain week',
    { kcal: 0 },
    `Build me a 7 day meal plan. Aim for my usual daily calorie and macro targets. ${END}`,
  ],
  [
    'every wish',
    {
      days: 3,
      diets: ['vegan', 'gluten-free', 'paleo'],
      kcal: 1850.5,
      maxMinutes: 30,
      guidance: ' I cook on Sundays. ',
      notes: ' More soup. ',
    },
    'Build me a 3 day meal plan that is vegan, gluten free and paleo. Aim for about 1850.5 calories a day. ' +
      `Nothing that takes longer than 30 minutes to cook. ${END} Remember about this plan: I cook on Sundays. More soup.`,
  ],
  [
    'a change without words',
    { mode: 'change', guidance: '  ', diets: ['vegan'] },
    'Change my existing meal plan: make it more varied. ' +
      'Edit the plan I already have rather than building a new one, so the meals I chose myself stay.',
  ],
])('asks for %s', (_name, wishes, request) => {
  // The row's fields win over the week's, which is how the last row changes the mode.
  expect(buildMealPlanRequest({ ...week, ...wishes })).toBe(request);
});
