import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { signUpAs, startApp } from '#/lib/session/testing/startApp';
import { wipeDevice } from '#/platform/storage/device.node';
import { type RunningServer, start } from '../../../../server/src/start';
import { openSyncRows } from '../../../../server/src/sync/syncRows';

const DAY = '2026-03-02';

let server: RunningServer;
let folder: string;
beforeEach(async () => {
  wipeDevice();
  folder = mkdtempSync(join(tmpdir(), 'corvanta-restore-'));
  vi.stubEnv('CORVANTA_DATABASE_FOLDER', folder);
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  server = await start();
});
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});

async function startNewDevice() {
  const session = await startApp(server);
  const [restore, { localDiaryEntry }, { optional }, { initDatabaseSync }] = await Promise.all([
    import('./nutritionRestore'),
    import('#/db/nutrition/nutritionTables'),
    import('#/db/optional'),
    import('#/db/sync/initDatabaseSync'),
  ]);
  initDatabaseSync();
  await session.started;
  await signUpAs(session, server, 'mia');
  const userId = session.state().authData?.userInfo.userId ?? '';
  for (const [id, entryDate] of [
    ['today', DAY],
    ['before', '2025-01-01'],
  ] as const) {
    const entry = { diaryEntryId: id, entryDate, mealSlot: 'LUNCH' };
    openSyncRows(server.context).put(userId, 'diary_entries', id, JSON.stringify(entry));
  }
  const told: string[] = [];
  restore.subscribeNutritionRestore((status) => told.push(status));
  const ids = async () => (await localDiaryEntry.fetchWhere([])).map(({ diaryEntryId }) => diaryEntryId);
  return { ...restore, syncDatabase: optional.syncDatabase, told, ids };
}

test('a new device gets the current day although the rest does not come, and is ready once it has come', async () => {
  const device = await startNewDevice();
  Object.assign(server.moods, { status: 503, only: '/sync' });
  await expect(device.ensureNutritionRestored(DAY)).rejects.toThrow();
  expect(await device.ids()).toEqual(['today']);
  expect(device.told).toEqual(['restoring', 'unreachable']);

  Object.assign(server.moods, { status: undefined });
  await device.syncDatabase({});
  expect(device.getNutritionRestoreStatus()).toBe('ready');
  expect((await device.ids()).toSorted()).toEqual(['before', 'today']);

  // From now on there is nothing to wait for, also without a network.
  Object.assign(server.moods, { status: 503, only: '' });
  await device.ensureNutritionRestored(DAY);
  expect(device.told).toEqual(['restoring', 'unreachable', 'ready']);
});
