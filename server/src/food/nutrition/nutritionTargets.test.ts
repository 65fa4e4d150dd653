import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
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

const PLAN = {
  programMode: 'MANUAL',
  goalType: 'LOSE',
  targetRatePctBWPerWeek: 0.5,
  dailyKcal: 2000,
  proteinG: 150,
  carbG: 200,
  fatG: 67,
};
const WINDOW = { fastingEnabled: true, fastingEatStartMinutes: 720, fastingEatEndMinutes: 1200 };

test('a new target takes the place of the old one and keeps the eating window', async () => {
  const { accessToken, userId } = signedIn(server, 'mia');
  const put = async (what: string, body: object) =>
    callApi<NutritionTarget>(server, 'PUT', `/creator-profiles/me/nutrition/${what}`, { accessToken, body });

  const { data: empty } = await put('targets/fasting', WINDOW);
  expect(empty).toMatchObject({ isActive: true, ...WINDOW });
  expect(empty.dailyKcal).toBeUndefined();

  const { data: first } = await put('targets', PLAN);
  const { data: second } = await put('targets', { ...PLAN, dailyKcal: 1800 });
  expect(second).toMatchObject({ ...PLAN, ...WINDOW, dailyKcal: 1800 });
  const { data: moved } = await put('targets/fasting', { ...WINDOW, fastingEatEndMinutes: 1140 });
  expect(moved).toMatchObject({ nutritionTargetId: second.nutritionTargetId, dailyKcal: 1800 });

  const stored = openSyncRows(server.context).readAll(userId, 'nutrition_targets');
  expect(stored.map(({ nutritionTargetId, isActive }) => [nutritionTargetId, isActive])).toEqual([
    [second.nutritionTargetId, true],
    [first.nutritionTargetId, false],
    [empty.nutritionTargetId, false],
  ]);

  for (const [what, body] of [
    ['targets', { ...PLAN, dailyKcal: '2000' }],
    ['targets', { ...PLAN, goalType: 'FLY' }],
    ['targets/fasting', { ...WINDOW, fastingEatEndMinutes: 1440 }],
  ] as const) {
    expect((await put(what, body)).status).toBe(400);
  }
});
