/*
 * Checks that merging two edited copies of one plan keeps the work of both. Each test builds a
 * common `before`, derives a phone and a tablet version from it, and passes the three to
 * mergeMealPlans in the order before, stored, sent. The order matters, since the sent plan decides
 * some conflicts.
 */
import { expect, test } from 'vitest';
import { createMealPlan } from './createMealPlan.ts';
import { addItem, patchItem, removeItem } from './editItems.ts';
import { addMeal, moveMeal, patchMeal, removeMeal } from './editMeals.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';
import { mealPlanOnCurrentCycle } from './mealPlanOnCurrentCycle.ts';
import { mergeMealPlans } from './mergeMealPlans.ts';

/**
 * One shared log entry, spread with another date where a later round is needed.
 */
const logged = { loggedAt: '2026-03-01T08:00:00.000Z', date: '2026-03-01', diaryEntryIds: ['egg'] };
const named = (plan: MealPlanDocument, customName: string, dayIndex = 0) =>
  addMeal(plan, dayIndex, { customName });
/**
 * Writes each day as short texts such as "B cold eaten". Meals without a custom name are left out,
 * so the ones a new plan brings along don't disturb the comparison.
 */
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
  // Ids are looked up in `before`, as both devices know a meal by the id it had there.
  const idOf = (name: string) =>
    before.days[0]?.meals.find(({ customName }) => customName === name)?.id ?? '';
  // The phone logs B while the tablet writes a note on it. These are different fields of one meal,
  // so both have to survive.
  const eaten = patchMeal(patchMeal(before, idOf('A'), { logged }), idOf('B'), { logged });
  // D is removed here and untouched on the tablet, so the removal counts.
  const phone = removeMeal(named(eaten, 'new', 1), idOf('D'));
  // C changes its day on the tablet only. That also changes the order of the sent meals, which
  // then come first: C stands before "new".
  const tablet = moveMeal(patchMeal(before, idOf('B'), { notes: 'cold' }), idOf('C'), { dayIndex: 1 });
  const merged = mergeMealPlans(before, phone, { ...tablet, name: 'Holidays' });
  expect(merged.name).toBe('Holidays');
  expect(mealsOf(merged)).toEqual([
    ['A eaten', 'B cold eaten'],
    ['C', 'new'],
  ]);
  // The times are compared as text. The merged plan has to be later than both sources, not equal
  // to one of them.
  expect(merged.updatedAt > phone.updatedAt && merged.updatedAt > tablet.updatedAt).toBe(true);
});

test('a device that begins the next round forgets nothing that was eaten in it on another', () => {
  const plan = named(createMealPlan({ mealPlanId: 'plan', dayCount: 7 }), 'A');
  const id = plan.days[0]?.meals.find(({ customName }) => customName === 'A')?.id ?? '';
  const before = { ...patchMeal(plan, id, { logged }), startDate: '2026-03-01', repeat: 'LOOP' as const };
  // Seven days from 1 March end on the 7th, so on the 8th the loop is in its second round and the
  // first round's log no longer applies.
  const phone = mealPlanOnCurrentCycle(before, '2026-03-08');
  const tablet = patchMeal(phone, id, { logged: { ...logged, date: '2026-03-08' } });
  const isEaten = (...versions: Parameters<typeof mergeMealPlans>) =>
    mealsOf(mergeMealPlans(...versions))[0]?.includes('A eaten');
  // Stored and sent trade places, because the log must survive whichever device saves last.
  expect([isEaten(before, tablet, phone), isEaten(before, phone, tablet)]).toEqual([true, true]);
  // Here the stored plan is still in the first round. What it logged there must not show up as
  // eaten in the second.
  expect(isEaten(before, before, phone)).toBe(false);
});

test('foods that two devices plan for one meal are both eaten, and what either rules out counts', () => {
  const item = (title: string, quantity = 1) =>
    ({ kind: 'QUICK_ADD', title, quantity, macros: {}, notes: null, unit: null, snapshotKey: null }) as const;
  // Replaces two preferences and keeps the rest, so that a list and a single value can be merged
  // in one test.
  const avoiding = (plan: MealPlanDocument, avoidFoods: string[], mealsPerDay: number) => ({
    ...plan,
    preferences: { ...plan.preferences, avoidFoods, mealsPerDay },
  });
  const empty = createMealPlan({ mealPlanId: 'plan' });
  const id = empty.days[0]?.meals[0]?.id ?? '';
  const before = avoiding(addItem(addItem(empty, id, item('Egg')), id, item('Ham')), ['Liver'], 3);
  const [egg = '', ham = ''] = before.days[0]?.meals[0]?.items.map((one) => one.id) ?? [];
  // The phone drops Liver and adds Peanuts, while the tablet keeps Liver and adds Figs. Liver
  // goes, since one side took it out and the other left it as it was.
  const phone = avoiding(addItem(patchItem(before, egg, { quantity: 2 }), id, item('Tea')), ['Peanuts'], 3);
  const tablet = avoiding(addItem(removeItem(before, ham), id, item('Rice')), ['Liver', 'Figs'], 4);
  const merged = mergeMealPlans(before, phone, tablet);
  const items = merged.days[0]?.meals[0]?.items ?? [];
  // Sorted, because the test doesn't settle whose new item comes first.
  expect(items.map(({ title, quantity }) => `${quantity} ${title}`).toSorted()).toEqual([
    '1 Rice',
    '1 Tea',
    '2 Egg',
  ]);
  // Ham is gone, and the numbers still run without a gap.
  expect(items.map(({ order }) => order)).toEqual([0, 1, 2]);
  expect(merged.preferences.avoidFoods?.toSorted()).toEqual(['Figs', 'Peanuts']);
  // The tablet's plan is the sent one and its preferences differ from `before`, so its 4 counts.
  expect(merged.preferences.mealsPerDay).toBe(4);
});
