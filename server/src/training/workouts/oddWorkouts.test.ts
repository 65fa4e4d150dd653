import { afterAll, beforeAll, expect, test } from 'vitest';
import { inTransaction } from '../../database/inTransaction.ts';
import { openFollows } from '../../access/follows.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

const now = Date.parse('2026-05-20T12:00:00Z');
let server: RunningServer;
beforeAll(async () => {
  server = await start({ clock: () => now });
});
afterAll(() => server.close());

const PICTURE = { mediaAssetId: 'a', fileUrl: 'https://x.example/a.webp', thumbHash: 'h', description: 'Me' };
const SET = {
  setNumber: 1,
  setType: 'normal',
  setCompleted: true,
  setMeasurements: [{ measurementCode: 'REPS' }],
};
const LOG = {
  workoutId: 'log',
  workoutType: 'Log',
  workoutTitle: 'Evening',
  workoutDescription: 'At home',
  workoutLogStartedAt: '2026-05-20T10:00:00.000Z',
  workoutLogEndedAt: '2026-05-20T11:00:00.000Z',
  workoutLogDuration: 3600,
  showInFeed: true,
  workoutMedia: [PICTURE],
  workoutBackgroundImage: PICTURE,
  workoutData: [{ exerciseCode: 'SQUAT', exerciseName: 'Squat', exerciseOrder: 1, exerciseData: [SET] }],
};

/** What no honest app writes there. */
function oddInPlaceOf(value: unknown): unknown[] {
  if (typeof value === 'number') return ['oddly', 1e308];
  if (typeof value === 'string') return [987_654_321, [null]];
  return Array.isArray(value) ? [[null], 987_654_321] : ['oddly'];
}

/** The record with one odd value, for each of its values. */
function* oddOnes(value: unknown): Generator<unknown> {
  if (typeof value !== 'object' || value === null) return;
  for (const [key, held] of Object.entries(value)) {
    const put = (other: unknown) =>
      Array.isArray(value) ? value.with(Number(key), other) : { ...value, [key]: other };
    for (const odd of oddInPlaceOf(held)) yield put(odd);
    for (const inner of oddOnes(held)) yield put(inner);
  }
}

test('a workout with an odd value shuts no page of those who follow its owner', async () => {
  const [ada, mia] = [signedIn(server, 'ada'), signedIn(server, 'mia')];
  openFollows(server.context).follow(mia.userId, ada.userId);
  const squad = await callApi<{ creatorSquadId: string; shareCode: string }>(
    server,
    'POST',
    '/creator-squads',
    { ...ada, body: { name: 'Lifters' } },
  );
  await callApi(server, 'POST', `/creator-squads/shared/${squad.data.shareCode}/join`, mia);
  const { creatorSquadId: squadId } = squad.data;
  const pages = [
    '/feed?feedType=following',
    `/feed?creatorProfileId=${ada.creatorProfileId}`,
    '/feed/stories',
    `/creator-squads/${squadId}`,
    `/creator-squads/widgets?squadIds=${squadId}&timeZone=UTC`,
    '/leaderboard/buddies?feedType=following',
    `/creator-profiles/${ada.creatorProfileId}/analytics/dashboard`,
    `/creator-profiles/${ada.creatorProfileId}/workouts`,
  ];
  const faults: string[] = [];
  for (const odd of [LOG, ...oddOnes(LOG)]) {
    const log = JSON.stringify(odd);
    inTransaction(server.context, () => openSyncRows(server.context).put(ada.userId, 'workouts', 'log', log));
    for (const page of pages) {
      const { status, data, message } = await callApi(server, 'GET', page, mia);
      if (status !== 200) faults.push(`${page}: ${status} ${message} with ${log}`);
      const [shown] = /.{0,90}(?:oddly|987654321|e\+?308|\[null)/.exec(JSON.stringify(data)) ?? [];
      if (shown) faults.push(`${page} shows ${shown}`);
    }
  }
  expect(faults).toEqual([]);
});
