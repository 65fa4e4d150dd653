/*
 * Times how long a list of 500 recipes takes to show after a press on its tab. The recipes are
 * written to the server's rows in one transaction and the page is loaded once so that they arrive.
 * It is then reloaded, so that the measured press has to draw the list afresh.
 */
import type { BenchJob } from '../../scripts/benchJob.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import { getRecipeLibrary } from '../../server/src/food/recipes/recipeLibrary.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';

const RECIPES = 500;
const nameOf = (index: number) => `Dish ${index}`;

function seedRecipes({ context }: RunningServer) {
  const { user_id: userId } =
    context.database.prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'").get() ?? {};
  const rows = openSyncRows(context);
  const library = getRecipeLibrary();
  inTransaction(context, () => {
    for (let index = 1; index <= RECIPES; index += 1) {
      // Each recipe is a minute newer than the one before: index 500 gives 08:20, so the one that
      // the job waits for is the newest.
      const updatedAt = new Date(Date.UTC(2026, 0, 1, 0, index)).toISOString();
      // The library is gone through in a circle, and the recipeId of its own keeps copies of the
      // same entry apart.
      const recipe = { ...library[index % library.length], recipeId: `dish-${index}`, slug: null, updatedAt };
      rows.put(
        String(userId),
        'recipes',
        recipe.recipeId,
        JSON.stringify({ ...recipe, name: nameOf(index) }),
      );
    }
  });
}

export const jobs: BenchJob[] = [
  {
    name: `the list of ${RECIPES} recipes of one's own opens, in ms`,
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openSignedIn(app, server);
        seedRecipes(server);
        await app.goto(`${server.url}/fuel`);
        const section = (name: string) => app.getByRole('tab', { name, exact: true });
        await section('Recipes').click();
        // Seeing the last recipe here shows that it has reached the app before the reload.
        await app.getByText(nameOf(RECIPES), { exact: true }).waitFor({ timeout: 60_000 });
        // Leaves Recipes, so that it isn't the section that stands open when the page reloads.
        await section('Diary').click();
        await app.reload(); // the list has not been drawn yet
        await app.waitForTimeout(5000); // the other screens' code is fetched
        return timeToShow(section('Recipes'), nameOf(RECIPES));
      }),
  },
];
