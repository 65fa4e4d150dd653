import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { RecordedStudioSession } from '@corvanta/shared/src/activity/recordedSessions';
import { beforeEach, expect, test, vi } from 'vitest';
import { app, restart, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';
import { wipeDeviceFolders } from '#/platform/files/deviceFolder.node';

const SESSION: RecordedStudioSession = {
  id: 'yoga-1',
  activityId: 'yoga',
  startedAt: '2026-03-10T18:00:00.000Z',
  durationSec: 1800,
  title: 'Evening flow',
  syncState: 'pending',
  mediaSyncState: 'pending',
};
const photoOf = (name: string) => ({
  uri: `data:image/jpeg;base64,${btoa(name)}`,
  width: 10,
  height: 10,
  mimeType: 'image/jpeg',
});

beforeEach(wipeDeviceFolders);

async function open() {
  const { studioSessions, syncRecordedStudioSession } =
    await import('#/features/activity/finished-recordings/recordedSessions');
  const { findMediaAddress, keepPhoto } = await import('#/features/activity/finished-recordings/mediaFiles');
  const { addActivityMedia, isWaitingActivity, removeActivityMedia } = await import('./activityMedia');
  await studioSessions.whenRead();
  const record = async (...names: string[]) => {
    const media = [];
    for (const name of names) media.push(await keepPhoto(photoOf(name)));
    return studioSessions.add({ ...SESSION, media });
  };
  const upload = async (...names: string[]) => {
    await syncRecordedStudioSession(await record(...names), { force: true });
    return readActivity();
  };
  return {
    studioSessions,
    findMediaAddress,
    keepPhoto,
    addActivityMedia,
    isWaitingActivity,
    removeActivityMedia,
    record,
    upload,
  };
}

async function readActivity(): Promise<FitnessActivity> {
  const { data } = await app.client({ method: 'GET', url: '/creator-profiles/me/fitness-activities' });
  const [activity] = (data as { data: FitnessActivity[] }).data;
  if (!activity) throw new Error('The server has no activity.');
  return activity;
}
const idsOf = ({ mediaAssets = [] }: FitnessActivity) => mediaAssets.map(({ mediaAssetId }) => mediaAssetId);

/** As another device of the person does it. */
const change = (id: string, data: Partial<FitnessActivity> & { mediaAssetIds?: unknown[] }) =>
  app.client({ method: 'PATCH', url: `/creator-profiles/me/fitness-activities/${id}`, data });
const setMedia = (id: string, mediaAssetIds: unknown[]) => change(id, { mediaAssetIds });

test('a photo goes, those that another device has taken away stay away, and one that waits here is sent', async () => {
  await signUpAs(app, server, 'ada');
  const { studioSessions, keepPhoto, removeActivityMedia, upload } = await open();
  const activity = await upload('a', 'b', 'c');
  const [first, second, third] = idsOf(activity);
  await setMedia(activity.fitnessActivityId, [first, third]);
  const waiting = await keepPhoto(photoOf('d'));
  await studioSessions.patch(SESSION.id, ({ media = [] }) => ({ media: [...media, waiting] }));

  await removeActivityMedia(activity.fitnessActivityId, { mediaAssetId: first ?? '' });
  const left = idsOf(await readActivity());
  expect(left).toHaveLength(2);
  expect(left[0]).toBe(third);
  expect(left).not.toContain(second);
  expect(studioSessions.find(SESSION.id)?.mediaSyncState).toBe('synced');
  const { changedActivities } = await import('#/features/activity/finished-recordings/changedActivities');
  expect(idsOf(changedActivities.getSnapshot().get(activity.fitnessActivityId) ?? activity)).toEqual(left);
});

test('of two photos that wait for the first upload only the chosen one goes', async () => {
  await signUpAs(app, server, 'ada');
  const { studioSessions, findMediaAddress, removeActivityMedia, record } = await open();
  const { media = [] } = await record('a', 'b');
  server.moods.status = 503;
  const fileUrl = await findMediaAddress(media[0] ?? {});
  await removeActivityMedia(SESSION.id, { fileUrl });
  expect(studioSessions.find(SESSION.id)?.media).toEqual([media[1]]);
  await expect(removeActivityMedia(SESSION.id, { fileUrl: 'blob:sent-meanwhile' })).rejects.toThrow();
  delete server.moods.status;
});

test('a title that was changed since the upload outlives photos that come and go', async () => {
  await signUpAs(app, server, 'ada');
  const { addActivityMedia, keepPhoto, removeActivityMedia, upload } = await open();
  const { fitnessActivityId } = await upload('a');
  await change(fitnessActivityId, { title: 'Renamed', notes: 'Calm' });
  await addActivityMedia(fitnessActivityId, await keepPhoto(photoOf('b')));
  const [first, second] = idsOf(await readActivity());
  expect(second).toBeTruthy();
  await removeActivityMedia(fitnessActivityId, { mediaAssetId: first ?? '' });
  const activity = await readActivity();
  expect(activity).toMatchObject({ title: 'Renamed', notes: 'Calm' });
  expect(idsOf(activity)).toEqual([second]);
});

test('an activity of another device keeps what was added to it since it was shown', async () => {
  await signUpAs(app, server, 'ada');
  const { upload, studioSessions } = await open();
  const activity = await upload('a', 'b', 'c');
  const [first, second, third] = idsOf(activity);
  studioSessions.remove(SESSION.id);
  await vi.waitFor(() => expect(studioSessions.getSnapshot()).toEqual([]));
  await restart();
  const { removeActivityMedia } = await open();
  await removeActivityMedia(activity.fitnessActivityId, { mediaAssetId: second ?? '' });
  expect(idsOf(await readActivity())).toEqual([first, third]);
});

test('a card that was uploaded joins the photos that the activity has by then, once', async () => {
  await signUpAs(app, server, 'ada');
  const { upload, studioSessions, addActivityMedia } = await open();
  const activity = await upload('a', 'b', 'c');
  const [first, second, third] = idsOf(activity);
  const { fitnessActivityId } = activity;
  await setMedia(fitnessActivityId, [first]);
  await addActivityMedia(fitnessActivityId, { mediaAssetId: second ?? '' });
  await addActivityMedia(fitnessActivityId, { mediaAssetId: second ?? '' });
  expect(idsOf(await readActivity())).toEqual([first, second]);

  studioSessions.remove(SESSION.id); // as on another device of the person
  await vi.waitFor(() => expect(studioSessions.getSnapshot()).toEqual([]));
  await addActivityMedia(fitnessActivityId, { mediaAssetId: third ?? '' });
  expect(idsOf(await readActivity())).toEqual([first, second, third]);
});

test('photos that another device adds before those from here have arrived stay', async () => {
  await signUpAs(app, server, 'ada');
  const { keepPhoto, record, studioSessions, upload } = await open();
  const other = await upload('computer', 'later');
  const { fitnessActivityId } = other;
  const [first, second] = idsOf(other);
  await setMedia(fitnessActivityId, [first]);
  studioSessions.remove(SESSION.id);
  const { id } = await record();
  const photo = await keepPhoto(photoOf('phone'));
  await studioSessions.patch(id, () => ({
    fitnessActivityId,
    syncState: 'synced',
    media: [photo],
    mediaSyncState: 'pending',
  }));
  const { syncRecordedStudioSessionMedia } =
    await import('#/features/activity/finished-recordings/recordedSessions');
  Object.assign(server.moods, { status: 503, only: '/media-assets' });
  await syncRecordedStudioSessionMedia(id);
  expect(studioSessions.find(id)?.mediaSyncState).toBe('failed');
  delete server.moods.status;

  await setMedia(fitnessActivityId, [first, second]);
  await syncRecordedStudioSessionMedia(id);
  const all = idsOf(await readActivity());
  expect([all.length, ...all.slice(0, 2)]).toEqual([3, first, second]);
});

test('the last photo that is removed goes from the server, too, also when it was being sent', async () => {
  await signUpAs(app, server, 'ada');
  const { record, removeActivityMedia, studioSessions } = await open();
  const { syncRecordedStudioSession } =
    await import('#/features/activity/finished-recordings/recordedSessions');
  const session = await record('a');
  server.moods.delay = 100;
  const sending = syncRecordedStudioSession(session, { force: true });
  const findSent = () => studioSessions.find(SESSION.id)?.media?.[0]?.mediaAssetId;
  await vi.waitFor(() => expect(findSent()).toBeTruthy());
  await removeActivityMedia(SESSION.id, { mediaAssetId: findSent() ?? '' });
  await sending;
  expect(studioSessions.find(SESSION.id)).toMatchObject({ media: [], mediaSyncState: 'synced' });
  expect(idsOf(await readActivity())).toEqual([]);
});

test('a card for a recording that waits for its upload waits with its photos', async () => {
  await signUpAs(app, server, 'ada');
  const { addActivityMedia, isWaitingActivity, keepPhoto, record, studioSessions } = await open();
  await record('a');
  server.moods.status = 503;
  expect(await isWaitingActivity(SESSION.id)).toBe(true);
  await addActivityMedia(SESSION.id, await keepPhoto(photoOf('card')));
  expect(studioSessions.find(SESSION.id)?.media).toHaveLength(2);
  delete server.moods.status;
  const { syncRecordedStudioSession } =
    await import('#/features/activity/finished-recordings/recordedSessions');
  await syncRecordedStudioSession(SESSION, { force: true });
  expect(idsOf(await readActivity())).toHaveLength(2);
  expect(await isWaitingActivity(SESSION.id)).toBe(false);
});
