/*
 * Sends workouts, runs and courses to a started server and checks the order of refusals, repeated
 * sends, batches, step limits and the hourly limit. Before each test ada is signed in but not
 * connected; `connect` and `agree` write straight to the connection store, without the consent
 * page. The last table calls `matchWatchExercise` directly and makes no requests.
 */
import { garminExerciseMappingMatchEnum } from '@corvanta/shared/src/api/valueSets/garminExerciseMappingMatchEnum.generated';
import type { GarminSendBatch, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { getLibrary } from '../training/library/library.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openConnections } from '../health/wearables/connections.ts';
import { matchWatchExercise } from './matchWatchExercise.ts';
import { openPushes } from './pushes.ts';

const [first, second] = getLibrary().workouts;
const workout = { workoutId: first?.workoutId };

let server: RunningServer;
let now: number;
let ada: ReturnType<typeof signedIn>;
beforeEach(async () => {
  now = Date.now();
  // The server reads the time through this closure, so a test moves the server's clock by
  // assigning to `now`, without waiting.
  server = await start({ clock: () => now });
  ada = signedIn(server, 'ada');
});
afterEach(() => server.close());

const ask = <Data>(method: string, path: string, body?: unknown) =>
  callApi<Data>(server, method, `/user/wearables/garmin${path}`, { accessToken: ada.accessToken, body });
const connect = (features = { workouts: true, courses: true }) =>
  openConnections(server.context).connect(ada.userId, features);
const agree = () =>
  openConnections(server.context).choose(ada.userId, { transferConsentAt: '2026-01-01T00:00:00.000Z' });

test('asks for a connection, the setting and the consent before it takes anything', async () => {
  // The requests clear one obstacle at a time, in the order in which the server checks them:
  // connection, permission, consent.
  expect(await ask('POST', '/workouts', workout)).toMatchObject({ code: 'garmin_not_connected' });
  connect({ workouts: true, courses: false });
  // The route id need not exist: the missing permission is refused before the route is looked up.
  expect(await ask('POST', '/courses', { routeId: 'any' })).toMatchObject({
    code: 'garmin_permission_missing',
    data: { missingPermission: 'COURSE_IMPORT', garminConnectSetting: 'Courses' },
  });
  expect(await ask('POST', '/workouts', workout)).toMatchObject({ code: 'garmin_transfer_consent_required' });
  // Agreeing along with a send is enough. The time of it is stored, which the status shows
  // afterwards.
  const agreed = await ask<GarminSendResult>('POST', '/workouts', { ...workout, consentToTransfer: true });
  expect(agreed.data.exercises?.length).toBeGreaterThan(0);
  expect((await ask<GarminStatus>('GET', '')).data.transferConsentAt).not.toBeNull();
});

test('takes the same item once, unless it is forced to, and takes it back', async () => {
  connect();
  agree();
  const send = async (more = {}) =>
    (await ask<GarminSendResult>('POST', '/workouts', { ...workout, ...more })).data.unchanged;
  const pushes = async () => (await ask<GarminStatus>('GET', '')).data.pushes;
  // The calls run from left to right and build on each other: the first stores the workout, the
  // second finds the same content, and the third skips that comparison.
  expect([await send(), await send(), await send({ force: true })]).toEqual([false, true, false]);
  // The date is part of the compared content, so this counts as new. It still replaces the row of
  // the same workout, which is why a single push is left below.
  expect(await send({ date: '2026-03-09' })).toBe(false);
  const [push, ...others] = await pushes();
  expect([push?.entityId, others]).toEqual([first?.workoutId, []]);
  expect(await ask('DELETE', `/pushes/${push?.garminPushId}`)).toMatchObject({ status: 200 });
  expect(await pushes()).toEqual([]);
  expect(await ask('DELETE', `/pushes/${push?.garminPushId}`)).toMatchObject({ code: 'not_found' });
});

test('a week stops at the first workout that is refused, and the rest can follow later', async () => {
  connect();
  agree();
  const week = (...workoutIds: unknown[]) =>
    ask<GarminSendBatch>('POST', '/workouts/batch', {
      items: workoutIds.map((workoutId) => ({ workoutId })),
    });
  // The second of three is refused: one result is kept and 3 - 1 = 2 are not sent, the refused one
  // included.
  const { data } = await week(first?.workoutId, 'gone', second?.workoutId);
  expect(data).toMatchObject({ error: { code: 'not_found' }, notSent: 2 });
  expect(data.results).toHaveLength(1);
  // Here the very first item is refused. Nothing has been sent, so the whole request fails instead
  // of answering with a partial batch.
  expect(await week('gone', first?.workoutId)).toMatchObject({ status: 404, code: 'not_found' });
});

const step = { type: 'step', intensity: 'ACTIVE', label: 'Run', durationSeconds: 60 };
const run = (sessionId: string, steps: unknown[]) => ({
  sessionId,
  title: 'Easy',
  date: '2026-03-09',
  steps,
});

// 51 steps are one more than the limit of 50. The inner repeat is refused for its type alone, so
// it needs no other fields.
test.each([
  ['nothing', [], 'garmin_validation_error'],
  ['too much', Array.from({ length: 51 }, () => step), 'garmin_too_many_steps'],
  [
    'a repeat within a repeat',
    [{ type: 'repeat', repetitions: 2, steps: [{ type: 'repeat' }] }],
    'invalid_request',
  ],
])('refuses a run of %s', async (_name, steps, code) => {
  connect();
  agree();
  expect(await ask('POST', '/run-sessions', run('one', steps))).toMatchObject({ code });
});

test('takes so many items an hour, and says when there is room again', async () => {
  connect();
  agree();
  const TEN_MINUTES = 600_000;
  // The 30 pushes are dated 50 minutes back. Once the clock is restored they still lie within the
  // hour and fill it, and the oldest leaves it in 10 minutes, hence the 600 seconds.
  now -= 5 * TEN_MINUTES;
  const { keep } = openPushes(server.context);
  for (let place = 0; place < 30; place += 1) {
    // Writing to the store directly avoids the wait and the checks that a request goes through.
    // The ids differ because a repeated one would replace its row and not count again.
    keep(ada.userId, { kind: 'RUN_SESSION', entityId: `run-${place}` }, '{}');
  }
  now += 5 * TEN_MINUTES;
  const send = () => ask('POST', '/run-sessions', run('one more', [step]));
  expect(await send()).toMatchObject({ code: 'garmin_rate_limited', data: { retryAfterSeconds: 600 } });
  // Now the pushes are exactly one hour old, and that no longer counts as within the hour.
  now += TEN_MINUTES;
  expect(await send()).toMatchObject({ status: 200 });
});

// One row for each kind of match, from the surest to none at all. "Wide-Grip Pull-Up" holds both
// words of PULL_UP and two more, so it is similar and not exact.
test.each([
  ['Close-Grip Bench Press', 'OVERRIDE', 'CLOSE_GRIP_BARBELL_BENCH_PRESS'],
  ['Pull-Up', 'EXACT', 'PULL_UP'],
  ['Wide-Grip Pull-Up', 'SIMILAR', 'PULL_UP'],
  ['Jump Squat', 'CATEGORY_ONLY', null],
  ['Dead Bug', 'GENERIC', null],
] as const)('a watch knows %s: %s', (exercise, match, garminName) => {
  expect(matchWatchExercise(exercise)).toMatchObject({
    exercise,
    match: garminExerciseMappingMatchEnum[match],
    garminName,
  });
});
