import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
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

test('a little later an entry has estimates for what it lacked, and the same energy as before', async () => {
  const { accessToken, userId } = signedIn(server, 'mia');
  const rows = openSyncRows(server.context);
  const { now } = server.context;
  const loggedAt = new Date(now()).toISOString();
  const put = (diaryEntryId: string, entry: Partial<DiaryEntry>) =>
    rows.put(userId, 'diary_entries', diaryEntryId, JSON.stringify({ diaryEntryId, loggedAt, ...entry }));
  const banana = { name: 'Banana', kcal: 99, sugarG: 20 };
  put('known', { quantityGrams: 118, macroSnapshot: banana });
  put('unknown', { quantityGrams: 100, macroSnapshot: { name: 'Zzyzx', kcal: 5 } });
  // Written a week ago on a phone without a connection.
  const aWeekAgo = new Date(now() - 7 * 86_400_000).toISOString();
  put('late', { quantityGrams: 118, macroSnapshot: banana, loggedAt: aWeekAgo });
  put('typed', { quickAddMacros: { kcal: 300 }, macroSnapshot: { name: 'Quick add', kcal: 300 } });

  const pull = () => callApi(server, 'POST', '/sync', { accessToken, body: { pull: true, changes: {} } });
  const read = (id: string) => rows.read(userId, 'diary_entries', id)?.macroSnapshot;
  await pull();
  expect(read('known')).toEqual(banana);
  server.context.now = () => now() + 10_000;
  await pull();
  expect(read('known')).toMatchObject({
    ...banana,
    fiberG: expect.closeTo(3.07, 1),
    enrichment: 'enriched',
    enrichedFields: ['fiberG', 'saturatedFatG', 'sodiumMg'],
  });
  expect(read('late')?.enrichment).toBe('enriched');
  expect([read('unknown')?.enrichment, read('typed')?.enrichment]).toEqual(['unavailable', undefined]);
});
