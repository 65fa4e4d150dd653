/*
 * Measures the largest meal plan in two ways: how fast it opens, and how fast a changed amount
 * shows in its day. largestPlan builds it with the shared functions that edit plans, and openPlan
 * writes it into the server's sync rows for the signed-in account and waits until the app shows
 * its first dish. Each job then uses timeToShow for one press, timed inside the page.
 */
import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { addMeal } from '@corvanta/shared/src/food/meal-plans/editMeals';
import { newMealPlanId } from '@corvanta/shared/src/food/meal-plans/newMealPlanId';
import { settleOptions, updateMeal } from '@corvanta/shared/src/food/meal-plans/planChanges';
import { recipeSnapshotKey, snapshotRecipe } from '@corvanta/shared/src/food/meal-plans/planSnapshots';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';

const DAYS = 28;
const RECIPES = Array.from({ length: 150 }, (_, index) => ({
  recipeId: `recipe-${index}`,
  name: `Dish ${index + 1}`,
  perServingNutrition: { kcal: 400 + index, proteinG: 20, carbG: 40, fatG: 15 },
  ingredients: Array.from({ length: 10 }, (_item, place) => ({
    name: `Food ${place}`,
    quantityGrams: 100,
  })),
  instructions: Array.from({ length: 6 }, () => ({
    type: 'step' as const,
    text: 'Stir until everything is warm.',
  })),
}));

/** The largest plan, with five meals each day. */
function largestPlan() {
  let plan = createMealPlan({ mealPlanId: 'large', name: 'Large', dayCount: DAYS, startDate: todayIso() });
  // Gives each of the 28 days one meal more. addMeal returns a new plan, so the result has to be
  // kept for the next round.
  for (const dayIndex of plan.days.keys()) plan = addMeal(plan, dayIndex);
  // Taken once, before the plan is changed further; the loop needs only the ids, and finds each
  // meal by its id in the latest plan.
  const meals = plan.days.flatMap((day) => day.meals);
  for (const [place, meal] of meals.entries()) {
    // The place counts through all days: five meals a day make 140, fewer than the 150 recipes, so
    // no dish comes twice and the first meal gets Dish 1.
    const recipe = RECIPES[place % RECIPES.length];
    // For the type checker, as the remainder always lies within the list.
    if (!recipe) continue;
    const id = newMealPlanId();
    const item = {
      id,
      kind: 'RECIPE',
      snapshotKey: recipeSnapshotKey(recipe),
      order: 0,
      quantity: 1,
    } as const;
    const items = [{ ...item, unit: null, title: null, macros: null, notes: null }];
    const option = { id: newMealPlanId(), label: null, order: 0, notes: null, items };
    // The meal gets this one option, whose id is handed over with it.
    plan = updateMeal(plan, meal.id, (one) => settleOptions(one, [option], option.id));
  }
  // Keyed by the same function as each item's snapshotKey, so that an item finds its recipe here.
  // All 150 are included, also those that no meal uses.
  const recipes = Object.fromEntries(RECIPES.map((one) => [recipeSnapshotKey(one), snapshotRecipe(one)]));
  return { ...plan, library: { recipes, foods: {} } };
}

async function openPlan(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  const { database } = server.context;
  const row = database.prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'").get();
  inTransaction(server.context, () =>
    openSyncRows(server.context).put(
      String(row?.user_id),
      'meal_plans',
      'large',
      JSON.stringify(largestPlan()),
    ),
  );
  await app.goto(`${server.url}/fuel`);
  await app.getByText('Plans', { exact: true }).last().click();
  // Exact, or "Dish 10" would do as well.
  await app.getByText('Dish 1', { exact: true }).waitFor({ timeout: 60_000 });
  await app.waitForTimeout(3000); // the other screens' code is fetched
}

/** Milliseconds from a press until a text is drawn. */
const timeToShow = (app: Page, pressed: string, text: string) =>
  app.evaluate(
    async ([label, wanted]) => {
      // Compares the whole text and asks for visibility, since a hidden screen may hold the same
      // words.
      const isShown = () =>
        [...document.querySelectorAll('[dir=auto]')].some(
          (one) => one.textContent === wanted && one.checkVisibility(),
        );
      // The last match in the document, just as openPlan takes the last "Plans". A control is
      // known by its label or, without one, by its text.
      const target = [...document.querySelectorAll<HTMLElement>('[role=button], [role=tab]')].findLast(
        (one) => one.ariaLabel === label || one.textContent === label,
      );
      const start = performance.now();
      target?.click();
      while (!isShown()) await new Promise(requestAnimationFrame);
      return performance.now() - start;
    },
    [pressed, text] as const,
  );

export const jobs: BenchJob[] = [
  {
    name: 'a meal plan of 28 days opens, in ms',
    atMost: 100,
    run: () =>
      measureApp(async (app, server) => {
        await openPlan(app, server);
        // Starts the app anew and waits on Recipes, so that Dish 1 is not on screen when Plans is
        // pressed. Otherwise the wait would be over at once.
        await app.reload();
        await app.getByText('Recipes', { exact: true }).last().click();
        await app.waitForTimeout(3000);
        return timeToShow(app, 'Plans', 'Dish 1');
      }),
  },
  {
    name: 'a changed amount shows in its day, in ms',
    atMost: 16,
    run: () =>
      measureApp(async (app, server) => {
        await openPlan(app, server);
        await app.getByText('Dish 1', { exact: true }).click();
        await app.getByRole('button', { name: 'More, Amount' }).waitFor();
        // Dish 1 has 400 kcal at a quantity of 1; the awaited 600 is one and a half times that.
        return timeToShow(app, 'More, Amount', '600');
      }),
  },
];
