import { readGpxTrack } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { decodePolyline, encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { haversineMeters, type LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { PrivacyZone } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { toHiddenZone } from '@corvanta/shared/src/activity/routes/toHiddenZone';
import type { Segment, SegmentStanding } from '@corvanta/shared/src/activity/segments/Segment';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { issueAccessToken } from '../../account/accessToken.ts';
import { changeAccount } from '../../account/accounts.ts';
import { openFollows } from '../../access/follows.ts';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { HOME, north, recordWay } from '../../testing/recordWay.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

const ZONE_M = 400;
/** The girl lives elsewhere, so that no place of one is taken for the other's. */
const GIRLS_HOME = { lat: 48.1, lng: 9.2 };

let server: RunningServer;
let later = 0;
let people: Record<'grownUp' | 'girl' | 'stranger' | 'follower' | 'friend', Person>;
let shared: Record<'grownUp' | 'girl', Awaited<ReturnType<typeof share>>>;

const call = <Data>({ accessToken }: Person, method: string, path: string, body?: unknown) =>
  callApi<Data>(server, method, path, { accessToken, body });

async function share(person: Person, home: LatLng) {
  const { data: run } = await recordWay(server, person.accessToken, north(40, home));
  const { data: ride } = await recordWay(server, person.accessToken, north(60, home), {
    activityType: 'CYCLE',
  });
  const { data: route } = await call<SavedRoute>(person, 'POST', '/routes', {
    polyline: encodePolyline(north(50, home)),
    name: 'From home',
    activityType: 'RUN',
    isPublic: true,
  });
  const { data: segment } = await call<Segment>(person, 'POST', '/segments', {
    fitnessActivityId: run.fitnessActivityId,
    startDistanceMeters: 1000,
    endDistanceMeters: 3000,
    name: 'Northwards',
  });
  return { run, ride, route, segment };
}

beforeAll(async () => {
  server = await start({ clock: () => Date.now() + later });
  const [grownUp, girl] = [signedIn(server, 'ada'), signedIn(server, 'mia')];
  const [stranger, follower, friend] = [
    signedIn(server, 'eve'),
    signedIn(server, 'fan'),
    signedIn(server, 'pal'),
  ];
  people = { grownUp, girl, stranger, follower, friend };
  const birthDate = `${new Date().getFullYear() - 14}-01-01`;
  changeAccount(server.context, girl.userId, { settings: { userPrivateMeta: { birthDate } } });
  const follows = openFollows(server.context);
  for (const { userId } of [grownUp, girl]) {
    follows.follow(follower.userId, userId);
    follows.follow(friend.userId, userId);
    follows.follow(userId, friend.userId);
  }
  await call(grownUp, 'POST', '/user/privacy-zones', {
    latitude: HOME.lat,
    longitude: HOME.lng,
    radiusMeters: ZONE_M,
  });
  shared = { grownUp: await share(grownUp, HOME), girl: await share(girl, GIRLS_HOME) };
  // She has also run where others compare their times.
  const [from] = north(8).slice(-1);
  await recordWay(server, girl.accessToken, north(30, from), { secondsPerPlace: 20 });
});
afterAll(() => server.close());

/** Everybody signs in again. */
function moveTo(years: number) {
  later = years * 366 * 86_400_000;
  for (const person of Object.values(people)) {
    Object.assign(person, issueAccessToken(server.context, person));
  }
}

/** Every place that an answer names, wherever it stands. */
function placesIn(value: unknown): LatLng[] {
  if (Array.isArray(value)) return value.flatMap(placesIn);
  if (!isRecord(value)) return [];
  const { latitude, longitude } = value;
  const own =
    typeof latitude === 'number' && typeof longitude === 'number' ? [{ lat: latitude, lng: longitude }] : [];
  const lines = Object.entries(value).flatMap(([name, field]) =>
    /polyline/i.test(name) && typeof field === 'string' ? decodePolyline(field) : placesIn(field),
  );
  return [...own, ...lines];
}

async function exported({ accessToken }: Person, path: string): Promise<LatLng[]> {
  const answer = await fetch(`${server.url}/api${path}/gpx`, {
    headers: { authorization: `Bearer ${accessToken}` },
  });
  if (!answer.ok) return [];
  return readGpxTrack(await answer.text()).map(({ latitude, longitude }) => ({
    lat: latitude,
    lng: longitude,
  }));
}

/** All ways of asking where somebody has been. */
async function askEverything(caller: Person, owner: 'grownUp' | 'girl') {
  const { run, ride, route, segment } = shared[owner];
  const ask = async (path: string) => placesIn((await call(caller, 'GET', path)).data);
  const again = await call(caller, 'POST', '/routes', {
    fitnessActivityId: ride.fitnessActivityId,
    name: 'Again',
  });
  return {
    run: await ask(`/fitness-activities/${run.fitnessActivityId}`),
    ride: await ask(`/fitness-activities/${ride.fitnessActivityId}`),
    file: await exported(caller, `/fitness-activities/${run.fitnessActivityId}`),
    profile: await ask(`/creator-profiles/${people[owner].creatorProfileId}/fitness-activities`),
    feed: await ask('/feed?feedType=global'),
    routes: await ask('/routes'),
    route: await ask(`/routes/${route.routeId}`),
    routeFile: await exported(caller, `/routes/${route.routeId}`),
    again: placesIn(again.data),
    segments: await ask('/segments'),
    segment: await ask(`/segments/${segment.segmentId}`),
  };
}

const EVERYWHERE = [
  'run',
  'ride',
  'file',
  'profile',
  'feed',
  'routes',
  'route',
  'routeFile',
  'again',
  'segments',
  'segment',
] as const;

test.each(['stranger', 'follower', 'friend'] as const)(
  'a %s gets nothing of what lies in a privacy zone',
  async (who) => {
    const answers = await askEverything(people[who], 'grownUp');
    for (const place of EVERYWHERE) {
      const nearHome = answers[place].map((one) => haversineMeters(one, HOME));
      expect([place, Math.min(...nearHome) > ZONE_M, Math.min(...nearHome) < 2000]).toEqual([
        place,
        true,
        true,
      ]);
    }
  },
);

test.each([
  ['stranger', 0],
  ['follower', 0],
  ['friend', EVERYWHERE.length],
  ['girl', EVERYWHERE.length],
] as const)(
  'of the ways of a girl of 14, a %s gets %i, also once she has grown up',
  async (who, expected) => {
    const isNear = (place: LatLng) => haversineMeters(place, GIRLS_HOME) < 20_000;
    for (const years of [0, 5]) {
      moveTo(years);
      const answers = await askEverything(people[who], 'girl');
      expect(EVERYWHERE.filter((place) => answers[place].some(isNear))).toHaveLength(expected);
    }
    moveTo(0);
  },
);

test('on boards, only her friends ever see when a girl of 14 was there', async () => {
  const { segmentId } = shared.grownUp.segment;
  const namesFor = async (person: Person) => {
    const { data } = await call<SegmentStanding[]>(person, 'GET', `/segments/${segmentId}/leaderboard`);
    return data.map(({ creatorProfile }) => creatorProfile.userName);
  };
  expect(await namesFor(people.stranger)).toEqual(['ada']);
  expect(await namesFor(people.follower)).toEqual(['ada']);
  expect(await namesFor(people.friend)).toEqual(['mia', 'ada']);
  expect(await namesFor(people.girl)).toEqual(['mia', 'ada']);

  moveTo(5);
  expect(await namesFor(people.stranger)).toEqual(['ada']);
  const today = new Date(server.context.now()).toISOString();
  const again = { secondsPerPlace: 40, startedAt: today, endedAt: today };
  await recordWay(server, people.girl.accessToken, north(40), again);
  expect(await namesFor(people.stranger)).toEqual(['ada', 'mia']);
  moveTo(0);
});

test('a zone that is removed and added again hides the same circle, of which others can’t work out the middle', async () => {
  const place = { latitude: 10, longitude: 20, radiusMeters: 400 };
  const addOnce = async (person: Person) => {
    const { data } = await call<PrivacyZone>(person, 'POST', '/user/privacy-zones', place);
    await call(person, 'DELETE', `/user/privacy-zones/${data.privacyZoneId}`);
    return data;
  };
  const [first, again] = [await addOnce(people.grownUp), await addOnce(people.grownUp)];
  expect(again.privacyZoneId).not.toBe(first.privacyZoneId);
  expect(toHiddenZone(again)).toEqual(toHiddenZone(first));
  expect(toHiddenZone(await addOnce(people.stranger))).not.toEqual(toHiddenZone(first));
});
