import { readFileSync } from 'node:fs';
import type { Pantry } from '@corvanta/shared/src/food/meals/PantryItem';
import type { PantryScan } from '@corvanta/shared/src/food/meals/PantryScan';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

const PATH = '/creator-profiles/me/nutrition/pantry';

test('a scan sets amounts, so that sending it again adds nothing', async () => {
  const [mia, leo] = [signedIn(server, 'mia'), signedIn(server, 'leo')];
  const call = async <Data>(method: string, path: string, body?: unknown, { accessToken } = mia) =>
    callApi<Data>(server, method, PATH + path, { accessToken, body });
  const rice = { name: 'Rice', quantity: 200, unit: 'g' };
  const salt = { name: 'Salt', quantity: 1, unit: null };
  await call('PATCH', '/items', [rice, salt]);

  const items = [
    { name: 'rice ', quantity: 1, unit: 'kg', confidence: 0.9 },
    { name: 'Milk', quantity: 2, unit: 'l' },
  ];
  const apply = async () => (await call('POST', '/apply-scan', { items })).data;
  expect(await apply()).toEqual({ refilledCount: 1, addedCount: 1 });
  expect(await apply()).toEqual({ refilledCount: 0, addedCount: 0 });
  expect((await call<Pantry>('GET', '')).data.items).toEqual([
    { name: 'Rice', quantity: 1, unit: 'kg' },
    salt,
    items[1],
  ]);
  expect((await call<Pantry>('GET', '', undefined, leo)).data.items).toEqual([]);
  expect((await call('PATCH', '/items', [{ name: 'Rice', quantity: -1 }])).status).toBe(400);
  expect((await call('PATCH', '/items', {})).status).toBe(400);
});

test('a photo shows what the sample shows, or else what its note says', async () => {
  const { accessToken } = signedIn(server, 'mia');
  const scan = async (photo: Buffer, userHint: string | null = null) => {
    const body = { imageBase64: photo.toString('base64'), imageMimeType: 'image/jpeg', userHint };
    return (await callApi<PantryScan>(server, 'POST', `${PATH}/photo-scan`, { accessToken, body })).data;
  };
  const fridge = await scan(readFileSync('content/media/pantries/fridge.jpg'));
  expect([fridge.resultType, fridge.items.length]).toEqual(['pantry', 9]);
  const meal = await scan(readFileSync('content/media/plates/burger.jpg'));
  expect(meal.resultType).toBe('not_pantry');
  const noted = await scan(Buffer.from('?'), '500 g rice, 2 eggs and my keys');
  expect(noted.items).toMatchObject([
    { name: 'Rice', quantity: 500, unit: 'g' },
    { name: 'Eggs', quantity: 2, unit: null },
  ]);
  expect((await scan(Buffer.from('?'))).resultType).toBe('unknown');
});
