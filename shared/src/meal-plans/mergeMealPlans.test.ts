import { expect, test } from 'vitest';
import { createMealPlan } from './createMealPlan.ts';
import { addMeal, moveMeal, patchMeal, removeMeal } from './editMeals.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';
import { mergeMealPlans } from './mergeMealPlans.ts';

const logged = { loggedAt: '2026-03-01T08:00:00.000Z', date: '2026-03-01', diaryEntryIds: ['egg'] };
const named = (plan: MealPlanDocument, customName: string, dayIndex = 0) =>
  addMeal(plan, dayIndex, { customName });
const mealsOf = ({ days }: MealPlanDocument) =>
  days.map(({ meals }) =>
    meals.flatMap(({ customName, notes, logged: isEaten }) =>
      customName ? [customName, notes, isEaten && 'eaten'].filter(Boolean).join(' ') : [],
    ),
  );

test('what two devices did to one plan both counts', () => {
  const before = ['A', 'B', 'C', 'D'].reduce(
    (plan, name) => named(plan, name),
    createMealPlan({ mealPlanId: 'plan', dayCount: 2 }),
  );
  const idOf = (name: string) =>
    before.days[0]?.meals.find(({ customName }) => customName === name)?.id ?? '';
  const eaten = patchMeal(patchMeal(before, idOf('A'), { logged }), idOf('B'), { logged });
  const phone = removeMeal(named(eaten, 'new', 1), idOf('D'));
  const tablet = moveMeal(patchMeal(before, idOf('B'), { notes: 'cold' }), idOf('C'), { dayIndex: 1 });
  const merged = mergeMealPlans(before, phone, { ...tablet, name: 'Holidays' });
  expect(merged.name).toBe('Holidays');
  expect(mealsOf(merged)).toEqual([
    ['A eaten', 'B cold eaten'],
    ['C', 'new'],
  ]);
  expect(merged.updatedAt > phone.updatedAt && merged.updatedAt > tablet.updatedAt).toBe(true);
});
