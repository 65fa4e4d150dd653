import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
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

test('a profile keeps what is not sent, and a new device erases no allergies', async () => {
  const { accessToken, userId } = signedIn(server, 'mia');
  const path = '/creator-profiles/me/nutrition/dietary-profile';
  const save = async (body: DietaryProfile) =>
    (await callApi<DietaryProfile>(server, 'PUT', path, { accessToken, body })).data;
  await save({ dietaryProfileId: 'a', isActive: true, avoidAllergens: ['PEANUT'], strictness: 'STRICT' });
  await save({ dietaryProfileId: 'a', isActive: true, diets: ['VEGAN'] });

  const empty = { diets: [], avoidAllergens: [], avoidFoods: [], strictness: 'WARN' };
  const laid = { ...empty, dietaryProfileId: 'new', isActive: true, macroDisplay: { version: 2 } };
  expect(await save(laid)).toMatchObject({
    dietaryProfileId: 'a',
    diets: ['VEGAN'],
    avoidAllergens: ['PEANUT'],
    strictness: 'STRICT',
    macroDisplay: { version: 2 },
  });
  expect(openSyncRows(server.context).readAll(userId, 'dietary_profiles')).toHaveLength(1);
  expect((await callApi(server, 'PUT', path, { accessToken, body: {} })).status).toBe(400);
});
