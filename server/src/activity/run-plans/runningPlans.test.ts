/*
 * Drives the run plan routes as signed-in people, on a server that is started anew for each test.
 * The first test takes one plan through its revisions and then its sessions; the second switches
 * between two plans. The steps build on each other, so their order matters.
 */
import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

const TEN = '1_10k_12_2025-03-03_136_90_40_0_regular';
const FIVE = '1_5k_8_2025-03-03_136_90_40_0_regular';

test('a plan changes only for who knows its newest revision', async () => {
  const [mia, leo] = [signedIn(server, 'mia'), signedIn(server, 'leo')];
  const call = async (method: string, path: string, body?: unknown, { accessToken } = mia) =>
    callApi<ServerRunPlan>(server, method, `/user/running-plans${path}`, { accessToken, body });
  const first = await call('POST', '', { recipeToken: TEN, title: '10 km' });
  expect(first.data).toMatchObject({ revision: 1, status: 'Active', recipeToken: TEN });
  // Mia's first plan is still active. Leo has none, so his request gets past that check and fails
  // on its token.
  expect((await call('POST', '', { recipeToken: FIVE, title: '5 km' })).status).toBe(409);
  expect((await call('POST', '', { recipeToken: '1_nonsense', title: '?' }, leo)).status).toBe(400);

  const path = `/${first.data.userRunningPlanId}`;
  const change = { expectedRevision: 1, recipeToken: FIVE, title: '5 km' };
  // Leo's revision is right, but the plan is looked up under his own id first and isn't found.
  expect((await call('PATCH', path, change, leo)).status).toBe(404);
  expect((await call('PATCH', path, change)).data).toMatchObject({ revision: 2, recipeToken: FIVE });
  // Still expects revision 1 while the plan is at 2, so it is refused, and the read after it shows
  // that nothing was written.
  expect((await call('PATCH', path, { ...change, recipeToken: TEN })).status).toBe(409);
  expect((await call('GET', path)).data).toMatchObject({ revision: 2, recipeToken: FIVE, title: '5 km' });

  // The same session twice makes one row, so its id comes back once.
  for (const completedSeconds of [1200, 1500]) {
    await call('PUT', `${path}/sessions/2025-03-04-0`, { completedSeconds });
  }
  expect((await call('GET', path)).data.completedSessionIds).toEqual(['2025-03-04-0']);

  // A run that was broken off doesn't count, and takes nothing from one that does.
  const countedAfter = async (completedSeconds: number) => {
    await call('PUT', `${path}/sessions/2025-03-06-0`, { plannedSeconds: 1800, completedSeconds });
    return (await call('GET', path)).data.completedSessionIds.includes('2025-03-06-0');
  };
  // The awaits run one after the other on the same session: 30 seconds are stored but don't count,
  // 1200 replace them, and the last 30 lose to the 1200.
  expect([await countedAfter(30), await countedAfter(1200), await countedAfter(30)]).toEqual([
    false,
    true,
    true,
  ]);
});

test('one plan is active at a time', async () => {
  const { accessToken } = signedIn(server, 'mia');
  const call = async <Data = ServerRunPlan>(method: string, path: string, body?: unknown) =>
    (await callApi<Data>(server, method, `/user/running-plans${path}`, { accessToken, body })).data;
  const old = await call('POST', '', { recipeToken: TEN, title: '10 km' });
  await call('PATCH', `/${old.userRunningPlanId}`, { expectedRevision: 1, status: 'Archived' });
  await call('POST', '', { recipeToken: FIVE, title: '5 km' });
  // Creating gave revision 1 and archiving 2. Activating this plan archives the 5 km one in the
  // same request.
  await call('PATCH', `/${old.userRunningPlanId}`, { expectedRevision: 2, status: 'Active' });
  const statuses = (await call<ServerRunPlan[]>('GET', '')).map(({ title, status }) => [title, status]);
  expect(Object.fromEntries(statuses)).toEqual({ '10 km': 'Active', '5 km': 'Archived' });
});
