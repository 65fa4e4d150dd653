import type { DiaryDay } from '@corvanta/shared/src/food/nutrition/diary/DiaryDay';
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

test("a person gets their own day and target, and nobody else's", async () => {
  const [mia, leo] = [signedIn(server, 'mia'), signedIn(server, 'leo')];
  const rows = openSyncRows(server.context);
  const put = (table: 'diary_entries' | 'nutrition_targets', id: string, record: object) =>
    rows.put(mia.userId, table, id, JSON.stringify(record));
  put('diary_entries', 'a', { diaryEntryId: 'a', entryDate: '2026-03-01', mealSlot: 'LUNCH' });
  put('diary_entries', 'b', { diaryEntryId: 'b', entryDate: '2026-03-02', mealSlot: 'LUNCH' });
  put('nutrition_targets', 'old', { nutritionTargetId: 'old', isActive: false });
  put('nutrition_targets', 'new', { nutritionTargetId: 'new', isActive: true });

  const ask = <Data>(of: string, what: string, { accessToken } = mia) =>
    callApi<Data>(server, 'GET', `/creator-profiles/${of}/nutrition/${what}`, { accessToken });
  const { data: day } = await ask<DiaryDay>('me', 'diary/day?date=2026-03-02');
  expect(day.target?.nutritionTargetId).toBe('new');
  expect(day.slots).toMatchObject([{ mealSlot: 'LUNCH', entries: [{ diaryEntryId: 'b' }] }]);
  const { data: target } = await ask<NutritionTarget>(mia.creatorProfileId, 'targets/active');
  expect(target.nutritionTargetId).toBe('new');
  expect((await ask('me', 'targets/active', leo)).data).toBeNull();
  expect((await ask(mia.creatorProfileId, 'targets/active', leo)).status).toBe(404);
  expect((await ask('me', 'diary/day?date=today')).status).toBe(400);
});
