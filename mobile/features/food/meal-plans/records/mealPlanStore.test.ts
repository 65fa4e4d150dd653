import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { withChange } from '@corvanta/shared/src/food/meal-plans/planChanges';
import { beforeEach, expect, test } from 'vitest';
import { localMealPlan } from '#/db/nutrition/mealPlans';
import { activateLocalMealPlan, deleteMealPlan, editedPlans, saveMealPlan } from './mealPlanStore';

const planAt = (mealPlanId: string, updatedAt: string, isActive = false) => ({
  ...createMealPlan({ mealPlanId, name: mealPlanId }),
  updatedAt,
  isActive,
});
const read = async () =>
  Object.fromEntries(
    (await localMealPlan.fetchWhere([])).map(({ mealPlanId, name, isActive }) => [
      mealPlanId,
      [name, isActive],
    ]),
  );

beforeEach(async () => {
  await localMealPlan.clearLocal();
  editedPlans.set(new Map());
});

test('following another plan keeps what another device has changed meanwhile', async () => {
  const mine = planAt('week', '2026-03-01T08:00:00.000Z', true);
  await saveMealPlan(mine);
  await saveMealPlan(planAt('cut', '2026-03-01T08:00:00.000Z'));
  const theirs = { ...withChange(mine, { name: 'Changed there' }), updatedAt: '2026-03-02T08:00:00.000Z' };
  await localMealPlan.change(['week'], () => theirs);
  await activateLocalMealPlan('cut');
  expect(await read()).toEqual({ week: ['Changed there', false], cut: ['cut', true] });
});

test('without the plan that somebody followed they follow the one that they changed last', async () => {
  await saveMealPlan(planAt('old', '2026-03-01T08:00:00.000Z'));
  await saveMealPlan(planAt('new', '2026-03-02T08:00:00.000Z'));
  await saveMealPlan(planAt('week', '2026-03-03T08:00:00.000Z', true));
  await deleteMealPlan('old');
  expect(await read()).toEqual({ new: ['new', false], week: ['week', true] });
  await deleteMealPlan('week');
  expect(await read()).toEqual({ new: ['new', true] });
});
