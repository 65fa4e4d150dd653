import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { findAccount } from '../server/src/account/accounts.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { signedIn as makeAccount } from '../server/src/testing/signedIn.ts';
import { test } from './harness.ts';
import { readKept } from './readKept.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });
const tab = (app: Page, name: string) => app.getByRole('tab', { name, exact: true });

test('somebody finds a recipe, cooks it with a timer and logs two servings', async ({
  signedIn: app,
  server,
}) => {
  await tab(app, 'Fuel').click();
  await tab(app, 'Recipes').click();
  await tab(app, 'Browse').click();
  await app.getByPlaceholder('Search recipes').fill('chickpea curry');
  await app.getByText('Chickpea Spinach Curry', { exact: true }).click();

  await app.getByText('1 of 4', { exact: true }).waitFor();
  await button(app, 'Next step').click();
  await app.getByText('2 of 4', { exact: true }).waitFor();
  await button(app, 'Start a timer: 5 min').click();
  await button(app, 'Next step').click();
  await app.getByText('3 of 4', { exact: true }).waitFor();
  await button(app, 'Stop the timer: 5 min').first().waitFor(); // it goes on

  const more = app.getByRole('spinbutton', { name: 'Servings' }).last().locator('button').last();
  await more.click();
  await more.click();
  await button(app, /^Add to/).click();
  await button(app, /^Meal tray/).click();
  await button(app, 'Log this meal').click();
  const userId = findAccount(server.context, { column: 'user_name', value: 'runa' })?.userId ?? '';
  await expect
    .poll(() => openSyncRows(server.context).readAll(userId, 'diary_entries'), { timeout: 30_000 })
    .toMatchObject([{ loggedVia: 'RECIPE', servingQuantity: 2 }]);
});

test('a shared recipe opens from its link, and a copy stays when its author deletes it', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const mia = makeAccount(server, 'mia');
  const call = async (method: string, path: string, body?: object) =>
    (await callApi<Recipe>(server, method, path, { accessToken: mia.accessToken, body })).data;
  const own = '/creator-profiles/me/nutrition/recipes';
  const { recipeId } = await call('POST', own, {
    name: 'Carrot Soup',
    ingredients: [{ name: 'Carrots', quantityGrams: 400 }],
    instructions: [{ type: 'step', text: 'Boil them for 1/2 hour.', ingredientNames: ['Carrots'] }],
  });
  const { slug } = await call('POST', `/recipes/${recipeId}/share`);

  await app.goto(`${server.url}/recipes/mia/${slug}`);
  await button(app, 'Start a timer: 1/2 hr').waitFor();
  await button(app, 'Save to my recipes').click();
  await button(app, 'Open your copy').click();
  await button(app, 'Recipe options').waitFor();

  await call('DELETE', `${own}/${recipeId}`);
  await button(app, 'Go back').click();
  await tab(app, 'Fuel').click();
  await tab(app, 'Recipes').click();
  await phone.setOffline(true);
  await app.getByText('Carrot Soup', { exact: true }).click();
  await app.getByText('Boil them for 1/2 hour.').waitFor();
});

test('a recipe that is being written outlasts the app, and is gone once it was saved or discarded', async ({
  signedIn: app,
  server,
}) => {
  const name = app.getByRole('textbox', { name: 'Name', exact: true });
  const open = () => app.goto(`${server.url}/write-recipe`);
  await open();
  await name.fill('Soup of the day');
  await expect.poll(() => app.evaluate(readKept)).toContain('Soup of the day');
  await app.reload();
  await expect.poll(() => name.inputValue()).toBe('Soup of the day');
  await button(app, 'Go back').click();
  await app.getByRole('dialog').getByRole('button', { name: 'Discard' }).click();
  await name.waitFor({ state: 'detached' });
  await open();
  await name.waitFor();
  expect(await name.inputValue()).toBe('');

  await app.goto(`${server.url}/recipes/maker`);
  await app.getByRole('textbox', { name: 'What do you fancy?' }).fill('Lentil soup with lemon');
  await button(app, 'Write the recipe').click();
  await name.fill('Grandma’s soup');
  await expect.poll(() => app.evaluate(readKept)).toContain('Grandma’s soup');
  await app.reload();
  await expect.poll(() => name.inputValue()).toBe('Grandma’s soup');
  await button(app, 'Save').click();
  await app.getByRole('tab', { name: 'Fuel' }).waitFor();
  expect(await app.evaluate(readKept)).not.toContain('Grandma’s soup');
});
