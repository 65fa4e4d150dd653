import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { findRuna } from './findRuna.ts';
import { test, testNewPhone } from './harness.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });

test('a list is ticked off without a signal while somebody writes on it at home', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const { userId } = findRuna(server);
  const rows = openSyncRows(server.context);
  const readLines = () => {
    const [list] = rows.readAll(userId, 'shopping_lists');
    return (list?.items ?? []).map(({ name, checked }) => `${name}${checked ? ' ✓' : ''}`).join(', ');
  };
  const item = (name: string) => app.getByRole('checkbox', { name });

  await app.goto(`${server.url}/shopping-list`);
  const field = app.getByRole('textbox', { name: 'Something to buy' });
  await app.getByText('Nothing to buy').waitFor();
  for (const text of ['2 l milk', 'rice']) {
    await field.fill(text);
    await field.press('Enter');
  }
  await expect.poll(readLines).toBe('Milk, Rice');
  await app.reload(); // the device has heard of the server's version
  await item('Milk, 2 l').waitFor();

  await phone.setOffline(true);
  await item('Milk, 2 l').click();
  const [list] = rows.readAll(userId, 'shopping_lists');
  const bread = { itemId: 'bread', name: 'Bread', quantity: 1, unit: null, aisle: 'BAKERY', checked: false };
  rows.put(
    userId,
    'shopping_lists',
    list?.shoppingListId ?? '',
    JSON.stringify({ ...list, items: [...(list?.items ?? []), bread] }),
  );
  await phone.setOffline(false);
  await expect.poll(readLines, { timeout: 20_000 }).toBe('Milk ✓, Rice, Bread');
  await item('Bread').waitFor();
  expect(await item('Milk, 2 l').isChecked()).toBe(true);
});

testNewPhone(
  'a phone that has not heard of the list yet begins no second one',
  async ({ signedIn: app, server }) => {
    const { userId } = findRuna(server);
    const rows = openSyncRows(server.context);
    server.moods.away = true;
    const milk = { itemId: 'milk', name: 'Milk', quantity: 1, unit: null, aisle: 'DAIRY', checked: false };
    rows.put(userId, 'shopping_lists', 'home', JSON.stringify({ shoppingListId: 'home', items: [milk] }));

    await app.goto(`${server.url}/shopping-list`);
    const field = app.getByRole('textbox', { name: 'Something to buy' });
    await field.fill('bread');
    await field.press('Enter');
    expect(await field.inputValue()).toBe('bread');
    delete server.moods.away;
    await app.reload();
    await app.getByRole('checkbox', { name: 'Milk' }).waitFor();
    await field.fill('bread');
    await field.press('Enter');
    const readLists = () =>
      rows.readAll(userId, 'shopping_lists').map(({ items = [] }) => items.map(({ name }) => name));
    await expect.poll(readLists, { timeout: 20_000 }).toEqual([['Milk', 'Bread']]);
  },
);

test('a recipe gets one more ingredient from the search, and keeps its steps', async ({
  signedIn: app,
  server,
}) => {
  const { accessToken } = findRuna(server);
  const path = '/creator-profiles/me/nutrition/recipes';
  const soup = {
    name: 'Soup',
    servings: 2,
    ingredients: [{ name: 'Carrots', quantityGrams: 200 }],
    instructions: [{ type: 'step', text: 'Boil it.' }],
  };
  const { data } = await callApi<Recipe>(server, 'POST', path, { accessToken, body: soup });

  await app.goto(`${server.url}/write-recipe?recipeId=${data.recipeId}`);
  await button(app, 'Add an ingredient').click();
  await app.getByRole('textbox', { name: 'Search foods' }).fill('potato');
  await button(app, /^Potatoes/)
    .first()
    .click();
  await button(app, 'Add to the recipe').click();
  await button(app, 'Done').click();
  await button(app, 'Amount of Carrots').click();
  for (const key of ['3', '0', '0', 'Close keyboard']) await button(app, key).click();
  await button(app, 'Save').click();

  const read = async () =>
    (await callApi<Recipe>(server, 'GET', `${path}/${data.recipeId}`, { accessToken })).data;
  await expect.poll(async () => (await read()).ingredients?.length).toBe(2);
  expect(await read()).toMatchObject({
    ingredients: [{ name: 'Carrots', quantityGrams: 300 }, { name: 'Potatoes' }],
    instructions: soup.instructions,
  });
});

test('a described dish is saved with its picture', async ({ signedIn: app, server }) => {
  const { userId } = findRuna(server);
  await app.goto(`${server.url}/recipes/maker`);
  await app.getByRole('textbox', { name: 'What do you fancy?' }).fill('tomato soup');
  await button(app, 'Write the recipe').click();
  await app.getByRole('textbox', { name: 'Name' }).fill('Red soup');
  await button(app, 'Another plate').waitFor();
  await button(app, 'Save').click();
  const readNames = () => openSyncRows(server.context).readAll(userId, 'recipes');
  await expect.poll(() => readNames().map(({ name }) => name)).toEqual(['Red soup']);
  expect(readNames()).toMatchObject([{ isStickerImage: true, mediaAssets: [{ mediaType: 'IMAGE' }] }]);
});
