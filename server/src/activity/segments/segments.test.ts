import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type {
  ActivitySegmentEffort,
  Segment,
  SegmentPreview,
  SegmentStanding,
} from '@corvanta/shared/src/activity/segments/Segment';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { north, recordWay } from '../../testing/recordWay.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let ada: Person;
let mia: Person;
let run: FitnessActivity;
let now: number;

beforeEach(async () => {
  now = Date.parse('2026-03-20T12:00:00Z');
  server = await start({ clock: () => now });
  ada = signedIn(server, 'ada');
  mia = signedIn(server, 'mia');
  ({ data: run } = await recordWay(server, ada.accessToken, north(40)));
});
afterEach(() => server.close());

const call = <Data = Segment>({ accessToken }: Person, method: string, path: string, body?: unknown) =>
  callApi<Data>(server, method, path, { accessToken, body });

/** From one kilometre to three. */
const cut = (more = {}) => ({
  fitnessActivityId: run.fitnessActivityId,
  startDistanceMeters: 1000,
  endDistanceMeters: 3000,
  name: 'Northwards',
  ...more,
});
const make = (person: Person, more = {}) => call(person, 'POST', '/segments', cut(more));

const board = async (person: Person, { segmentId }: Segment, query = '') => {
  const path = `/segments/${segmentId}/leaderboard${query}`;
  const { data } = await call<SegmentStanding[]>(person, 'GET', path);
  return data.map(({ rank, elapsedSeconds, creatorProfile }) => [
    rank,
    creatorProfile.userName,
    elapsedSeconds,
  ]);
};

test('everybody who has been there is ranked by their best time, in its direction only', async () => {
  await recordWay(server, mia.accessToken, north(35), { secondsPerPlace: 25 });
  await recordWay(server, mia.accessToken, north(35), { secondsPerPlace: 28 });
  await recordWay(server, mia.accessToken, north(40).toReversed(), { secondsPerPlace: 10 });
  await recordWay(server, mia.accessToken, north(25), { secondsPerPlace: 5 });
  await recordWay(server, mia.accessToken, north(40), { secondsPerPlace: 9, activityType: 'CYCLE' });
  const { data: segment } = await make(ada);
  expect(segment).toMatchObject({
    distanceMeters: 2000,
    athleteCount: 2,
    bestEffort: { elapsedSeconds: 600 },
  });
  expect(await board(ada, segment)).toEqual([
    [1, 'mia', 500],
    [2, 'ada', 600],
  ]);
  // What is recorded later counts as well, and what was recorded long ago only for all time.
  const lastYear = { startedAt: '2025-12-30T08:00:00Z', endedAt: '2025-12-30T09:00:00Z' };
  await recordWay(server, ada.accessToken, north(40), { secondsPerPlace: 20, ...lastYear });
  expect((await board(mia, segment))[0]).toEqual([1, 'ada', 400]);
  expect((await board(mia, segment, '?timeframe=year'))[0]).toEqual([1, 'mia', 500]);
});

test('whoever has made a segment can’t rename it for everybody by an old request', async () => {
  const name = async (wanted: string) => {
    const sent = {
      accessToken: ada.accessToken,
      body: cut({ name: wanted }),
      headers: { 'Request-Id': 'form' },
    };
    return (await callApi<Segment>(server, 'POST', '/segments', sent)).data?.name;
  };
  expect([await name('Nordwards'), await name('Northwards')]).toEqual(['Nordwards', 'Northwards']);
  now += 11 * 60_000;
  await name('Insult');
  const { data } = await call<Segment[]>(mia, 'GET', '/segments');
  expect(data.map((segment) => segment.name)).toEqual(['Northwards']);
});

test('who passes a segment twice in one run has the better time, and without a track an estimate', async () => {
  const { data: segment } = await make(ada);
  const twice = [...north(40), ...north(40).toReversed().slice(1), ...north(40).slice(1)];
  const { data } = await recordWay(server, mia.accessToken, twice, { routeTrack: undefined });
  const path = `/fitness-activities/${data.fitnessActivityId}/segment-efforts`;
  const efforts = await call<ActivitySegmentEffort[]>(ada, 'GET', path);
  expect(efforts.data).toEqual([
    expect.objectContaining({ elapsedSeconds: 600, timingMethod: 'PROPORTIONAL', isPersonalBest: true }),
  ]);
  expect(efforts.data[0]?.segment.segmentId).toBe(segment.segmentId);
});

test('a second segment over the same stretch is refused with the first one', async () => {
  const { data: first } = await make(ada);
  const { data: other } = await recordWay(server, mia.accessToken, north(40));
  const again = {
    fitnessActivityId: other.fitnessActivityId,
    startDistanceMeters: 1060,
    endDistanceMeters: 3050,
  };
  expect(await make(mia, again)).toMatchObject({ status: 409, data: [{ segmentId: first.segmentId }] });
  const { data: preview } = await call<SegmentPreview>(mia, 'POST', '/segments/preview', cut(again));
  expect(preview).toMatchObject({ distanceMeters: 1990, duplicates: [{ name: 'Northwards' }] });
  expect((await make(mia, { ...again, endDistanceMeters: 2000 })).status).toBe(200);
  expect((await make(mia, { ...again, endDistanceMeters: 1100 })).status).toBe(400);
});

test("hidden activities are on no leaderboard, and nothing is cut from them or from other people's", async () => {
  const { data: segment } = await make(ada);
  const path = `/creator-profiles/me/fitness-activities/${run.fitnessActivityId}/feed-visibility`;
  await call(ada, 'PUT', path, { showInFeed: false });
  expect(await board(mia, segment)).toEqual([]);
  const seen = await call(ada, 'GET', `/segments/${segment.segmentId}`);
  expect(seen.data).toMatchObject({ athleteCount: 0, bestEffort: { elapsedSeconds: 600 } });
  expect((await make(ada, { endDistanceMeters: 2000 })).status).toBe(403);
  expect((await make(mia, { endDistanceMeters: 2000 })).status).toBe(404);
});

test('a privacy zone hides the segments that it touches, and its owner from the leaderboards there', async () => {
  const { data: segment } = await make(ada);
  await recordWay(server, mia.accessToken, north(40), { secondsPerPlace: 20 });
  const [middle] = north(1, north(20).at(-1));
  const protect = (person: Person) =>
    call(person, 'POST', '/user/privacy-zones', {
      latitude: middle?.lat,
      longitude: middle?.lng,
      radiusMeters: 200,
    });
  await protect(mia);
  expect(await board(ada, segment)).toEqual([[1, 'ada', 600]]);
  await protect(ada);
  expect((await call(mia, 'GET', `/segments/${segment.segmentId}`)).status).toBe(404);
  expect((await call<Segment[]>(mia, 'GET', '/segments')).data).toEqual([]);
  expect((await call<Segment[]>(ada, 'GET', '/segments')).data).toHaveLength(1);
  expect((await make(ada, { startDistanceMeters: 1500 })).status).toBe(403);
});

test('only its maker deletes a segment', async () => {
  const { data } = await make(ada);
  const path = `/segments/${data.segmentId}`;
  expect((await call(mia, 'DELETE', path)).status).toBe(403);
  expect((await call(ada, 'DELETE', path)).status).toBe(200);
  expect((await call(mia, 'GET', path)).status).toBe(404);
});
