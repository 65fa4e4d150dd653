/*
 * Checks that sent lines replace those of a stored shopping list, in the answer, in the sync rows
 * and when read again. Each test gets a server of its own, so nothing is left over from another.
 */
import type { ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

test('new lines replace those of a list and reach the devices, and nobody else has the list', async () => {
  const [mia, leo] = [signedIn(server, 'mia'), signedIn(server, 'leo')];
  const rows = openSyncRows(server.context);
  // Put in as a sync would, because the route changes lists but doesn't make them.
  rows.put(
    mia.userId,
    'shopping_lists',
    'l',
    JSON.stringify({ shoppingListId: 'l', title: 'Week', items: [] }),
  );
  const path = '/creator-profiles/me/nutrition/shopping-lists';
  const milk = { itemId: 'a', name: 'Milk', quantity: 1, unit: 'l', aisle: 'DAIRY', checked: false };
  const patch = ({ accessToken }: typeof mia, body: unknown) =>
    callApi<ShoppingList>(server, 'PATCH', `${path}/l/items`, { accessToken, body });

  expect((await patch(mia, [milk])).data).toMatchObject({ title: 'Week', items: [milk] });
  expect(rows.read(mia.userId, 'shopping_lists', 'l')?.items).toEqual([milk]);
  const { data } = await callApi<ShoppingList[]>(server, 'GET', path, mia);
  expect(data).toMatchObject([{ shoppingListId: 'l', items: [milk] }]);
  // An empty list is a valid body, so the 404 is about Leo not having this list.
  expect((await patch(leo, [])).status).toBe(404);
  // The body must be the bare list, not an object around it.
  expect((await patch(mia, { items: [] })).status).toBe(400);
});
