import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { RecordedStudioSession } from '@corvanta/shared/src/activity/recordedSessions';
import { beforeEach, expect, test, vi } from 'vitest';
import { app, restart, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';
import { wipeDeviceFolders } from '#/platform/files/deviceFolder.node';

const yoga: RecordedStudioSession = {
  id: 'yoga-1',
  activityId: 'yoga',
  startedAt: '2026-03-10T18:00:00.000Z',
  durationSec: 1800,
  title: 'Evening flow',
  syncState: 'pending',
};
const PHOTO = { uri: 'data:image/jpeg;base64,cGhvdG8=', width: 10, height: 10, mimeType: 'image/jpeg' };

beforeEach(wipeDeviceFolders);

/** The feature as a start of the app loads it. */
async function open() {
  const sessions = await import('./recordedSessions');
  const { keepPhoto } = await import('./mediaFiles');
  await sessions.studioSessions.whenRead();
  return { ...sessions, keepPhoto, sweep: sessions.syncPendingRecordedStudioSessions };
}

async function onServer(): Promise<FitnessActivity[]> {
  const { data } = await app.client({ method: 'GET', url: '/creator-profiles/me/fitness-activities' });
  return (data as { data: FitnessActivity[] }).data;
}

test('what is saved without a connection comes to the server once, after a restart, with its photo', async () => {
  await signUpAs(app, server, 'ada');
  const first = await open();
  const media = [await first.keepPhoto(PHOTO)];
  server.moods.status = 503;
  await first.syncRecordedStudioSession(
    await first.studioSessions.add({ ...yoga, media, mediaSyncState: 'pending' }),
  );
  expect(first.studioSessions.getSnapshot()).toMatchObject([{ syncState: 'failed' }]);
  delete server.moods.status;

  const { hasUnsentRecords } = await import('#/lib/session/unsentRecords');
  expect(await hasUnsentRecords()).toBe(true); // signing out will say so

  await restart();
  const second = await open();
  // The first answer gets lost on the way, so the session goes out again.
  server.moods.dropAnswers = true;
  await second.sweep();
  delete server.moods.dropAnswers;
  await second.sweep();
  await vi.waitFor(async () =>
    expect(await onServer()).toMatchObject([
      { title: 'Evening flow', mediaAssets: [{ mediaType: 'IMAGE' }] },
    ]),
  );
  await vi.waitFor(() =>
    expect(second.studioSessions.getSnapshot()).toMatchObject([
      { syncState: 'synced', mediaSyncState: 'synced' },
    ]),
  );
  expect(await (await import('#/lib/session/unsentRecords')).hasUnsentRecords()).toBe(false);
});

test('a photo outlives an upload that the app was closed during', async () => {
  await signUpAs(app, server, 'ada');
  const first = await open();
  const media = [await first.keepPhoto(PHOTO)];
  await first.studioSessions.add({ ...yoga, media, mediaSyncState: 'pending' });
  const { keyValueStore } = await import('#/platform/storage/keyValueStore');
  const write = keyValueStore.setMany;
  // The server gets the file and shows it, but the device never learns of it.
  const store = vi.spyOn(keyValueStore, 'setMany').mockImplementation(async (entries) => {
    if (entries.some(([, text]) => text.includes('mediaAssetId'))) throw new Error('The app was closed.');
    await write(entries);
  });
  await first.sweep();
  await vi.waitFor(() => expect(first.studioSessions.find(yoga.id)?.mediaSyncState).toBe('synced'));
  store.mockRestore();

  await restart();
  const second = await open();
  await second.sweep();
  await vi.waitFor(() => expect(second.studioSessions.find(yoga.id)?.mediaSyncState).toBe('synced'));
  expect(await onServer()).toMatchObject([{ mediaAssets: [{}] }]);
});

test('nobody sends what another person recorded, and it waits for its owner', async () => {
  await signUpAs(app, server, 'ada');
  const { studioSessions, sweep } = await open();
  await studioSessions.add(yoga);
  await app.signOut();
  await sweep();

  await signUpAs(app, server, 'bob');
  expect(studioSessions.getSnapshot()).toEqual([]);
  await sweep();
  expect(await onServer()).toEqual([]);

  await app.signOut();
  await app.login('ada', 'a long password');
  await sweep();
  expect(await onServer()).toHaveLength(1);
});

test('what the device refuses is sent by nobody, and can be saved again', async () => {
  await signUpAs(app, server, 'ada');
  const { studioSessions, sweep } = await open();
  const { keyValueStore } = await import('#/platform/storage/keyValueStore');
  const store = vi.spyOn(keyValueStore, 'setMany').mockRejectedValue(new Error('The disk is full.'));
  await expect(studioSessions.add(yoga)).rejects.toThrow('full');
  store.mockRestore();
  await sweep();
  expect(await onServer()).toEqual([]);
  await studioSessions.add(yoga);
  expect(studioSessions.getSnapshot()).toHaveLength(1);
});

test('a session with an impossible start stays here and holds no other one up', async () => {
  await signUpAs(app, server, 'ada');
  const { studioSessions, sweep } = await open();
  await studioSessions.add(yoga);
  await studioSessions.add({ ...yoga, id: 'broken', startedAt: 'long ago' });
  await sweep();
  expect(await onServer()).toHaveLength(1);
  expect(studioSessions.find('broken')?.syncState).toBe('pending');
});

test('what the server refuses is never sent again', async () => {
  await signUpAs(app, server, 'ada');
  const { danceSessions, syncPendingRecordedDance } = await open();
  await danceSessions.add({ ...yoga, id: 'dance', durationSec: -60, styles: [], moments: [] });
  await syncPendingRecordedDance();
  expect(danceSessions.find('dance')?.syncState).toBe('rejected');
  server.moods.status = 500;
  await syncPendingRecordedDance();
  expect(danceSessions.find('dance')?.syncState).toBe('rejected');
});

test.each<[name: string, moods: Partial<typeof server.moods>]>([
  ['while it is on its way', { delay: 50 }],
  ['after its answer was lost', { dropAnswers: true }],
  ['without a connection', { status: 503 }],
])('what is deleted %s never comes back', async (_name, moods) => {
  await signUpAs(app, server, 'ada');
  const first = await open();
  Object.assign(server.moods, moods);
  const sending = first.syncRecordedStudioSession(await first.studioSessions.add(yoga));
  if (!moods.delay) await sending;
  await first.discardRecordedStudioSession(yoga.id);
  for (const mood of ['delay', 'dropAnswers', 'status'] as const) delete server.moods[mood];

  await restart();
  const second = await open();
  await (await import('./unwantedActivities')).deleteUnwantedActivities();
  await second.sweep();
  expect(second.studioSessions.getSnapshot()).toEqual([]);
  expect(await onServer()).toEqual([]);
});
