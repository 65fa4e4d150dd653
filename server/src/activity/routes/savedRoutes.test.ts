import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { readGpxTrack } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { decodePolyline, encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import {
  haversineMeters,
  type LatLng,
  pathDistanceMeters,
} from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { PrivacyZone } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import type { RouteDetails, SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { HOME, north, recordWay } from '../../testing/recordWay.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let ada: Person;
let mia: Person;

beforeEach(async () => {
  server = await start();
  ada = signedIn(server, 'ada');
  mia = signedIn(server, 'mia');
});
afterEach(() => server.close());

const call = <Data = RouteDetails>({ accessToken }: Person, method: string, path: string, body?: unknown) =>
  callApi<Data>(server, method, path, { accessToken, body });

const draw = (person: Person, points: readonly LatLng[], more = {}) =>
  call(person, 'POST', '/routes', {
    polyline: encodePolyline(points),
    name: 'Drawn',
    activityType: 'RUN',
    isPublic: true,
    ...more,
  });

const search = async (person: Person, query: string) => {
  const { data } = await call<SavedRoute[]>(person, 'GET', `/routes?${query}`);
  return data.map(({ name }) => name);
};

const record = ({ accessToken }: Person, points: readonly LatLng[], more: Partial<FitnessActivity> = {}) =>
  recordWay(server, accessToken, points, more);

const exportGpx = async ({ accessToken }: Person, path: string) => {
  const answer = await fetch(`${server.url}/api${path}/gpx`, {
    headers: { authorization: `Bearer ${accessToken}` },
  });
  return { status: answer.status, gpx: await answer.text() };
};

const protectHome = (person: Person) =>
  call<PrivacyZone>(person, 'POST', '/user/privacy-zones', {
    latitude: HOME.lat,
    longitude: HOME.lng,
    radiusMeters: 400,
  });

const nearest = (points: readonly LatLng[]) =>
  Math.min(...points.map((place) => haversineMeters(place, HOME)));

test('routes are found by type, surface, length and nearness, private ones by their owner only', async () => {
  await draw(ada, north(20), { name: 'Near' });
  await draw(ada, north(80, { lat: 48, lng: 9 }), { name: 'Far', activityType: 'HIKE', surface: 'TRAIL' });
  await draw(ada, north(50), { name: 'Secret', isPublic: false });
  expect(await search(mia, 'sort=nearest&latitude=48&longitude=9')).toEqual(['Far', 'Near']);
  expect(await search(mia, 'activityType=HIKE&surface=TRAIL')).toEqual(['Far']);
  expect(await search(mia, 'maxDistanceMeters=5000')).toEqual(['Near']);
  expect(await search(ada, 'sort=distance_desc')).toEqual(['Far', 'Secret', 'Near']);
  expect((await call(mia, 'GET', '/routes?sort=nearest')).status).toBe(400);
});

test('its owner takes a route back from everybody, and nobody else does', async () => {
  const { data: route } = await draw(ada, north(20));
  const path = `/routes/${route.routeId}`;
  expect((await call(mia, 'PATCH', path, { isPublic: false })).status).toBe(403);
  expect((await call(mia, 'GET', path)).status).toBe(200);
  expect((await call(ada, 'PATCH', path, { isPublic: false })).data).toEqual({ ...route, isPublic: false });
  expect((await call(mia, 'GET', path)).status).toBe(404);
  expect(await search(mia, '')).toEqual([]);
  expect(await search(ada, '')).toEqual(['Drawn']);
});

const gpx = (points: string) => `<?xml version="1.0"?><gpx><trk><trkseg>${points}</trkseg></trk></gpx>`;
const TWO =
  '<trkpt lat="47.3" lon="8.5"><ele>400</ele></trkpt><trkpt lat="47.31" lon="8.5"><ele>450</ele></trkpt>';

test('a file becomes a private route with its heights, and can be taken along again', async () => {
  const { data } = await call(ada, 'POST', '/routes/import-gpx', { gpx: gpx(TWO), name: 'A <b> & c' });
  expect(data).toMatchObject({ sourceType: 'GPX', isPublic: false, elevationGainMeters: 50 });
  const path = `/routes/${data.routeId}`;
  const exported = await exportGpx(ada, path);
  expect(exported.gpx).toContain('<name>A &lt;b&gt; &amp; c</name>');
  expect(readGpxTrack(exported.gpx)[1]).toMatchObject({ latitude: 47.31, altitude: 450 });
  expect((await exportGpx(mia, path)).status).toBe(404);
  expect((await call(mia, 'GET', path)).status).toBe(404);
});

const rode = (secondsPerPlace: number) =>
  north(30)
    .map(({ lat, lng }, place) => {
      const time = new Date(Date.parse('2026-05-01T10:00:00Z') + place * secondsPerPlace * 1000);
      return `<trkpt lat="${lat}" lon="${lng}"><time>${time.toISOString()}</time></trkpt>`;
    })
    .join('');

test.each([
  ['a ride', 'CYCLE', gpx(TWO).replace('<trk>', '<trk><type>road_biking</type>')],
  ['a trail run', 'RUN', gpx(TWO).replace('<trk>', '<trk><type>trail_running</type>')],
  ['something at 36 km/h', 'CYCLE', gpx(rode(10))],
  ['something at 12 km/h', 'RUN', gpx(rode(30))],
  ['a plan over 50 km', 'CYCLE', gpx(TWO.replace('47.31', '47.75'))],
  ['a plan over 42 km', 'RUN', gpx(TWO.replace('47.31', '47.678'))],
  ['a ride with prefixed tags', 'CYCLE', gpx(rode(10)).replace(/<(\/?)(?=[a-z])/g, '<$1g:')],
])('a file of %s becomes a route for it', async (_what, activityType, file) => {
  expect(await call(ada, 'POST', '/routes/import-gpx', { gpx: file })).toMatchObject({
    status: 200,
    data: { activityType },
  });
});

test('a recording has one distance and one climb: on its page, as a route and in its file', async () => {
  const points = north(40);
  const { data: run } = await record(ada, points, {
    // The recorder has more positions than it sends, so its way is a little longer.
    distanceMeters: 4100,
    elevationGainMeters: 13,
    routeTrack: points.map(({ lat, lng }, place) => ({
      latitude: lat,
      longitude: lng,
      elapsedSeconds: place * 30,
      altitude: 400 + Math.min(place, 12),
      breakBefore: false,
    })),
  });
  const path = `/fitness-activities/${run.fitnessActivityId}`;
  const figures = { distanceMeters: 4100, elevationGainMeters: 13 };
  const { data: page } = await call<FitnessActivity>(ada, 'GET', path);
  expect(page).toMatchObject(figures);
  expect(page.elevationProfile?.at(-1)?.altitudeMeters).toBe(412);
  const { data: route } = await call(ada, 'POST', '/routes', {
    fitnessActivityId: run.fitnessActivityId,
    name: 'Again',
  });
  expect(route).toMatchObject(figures);
  const { gpx: file } = await exportGpx(ada, path);
  const { data: brought } = await call(mia, 'POST', '/routes/import-gpx', { gpx: file });
  expect(brought).toMatchObject({ ...figures, elevationProfile: page.elevationProfile });
});

test('a route made from somebody else’s run is as long as the part that they show', async () => {
  const { data: run } = await record(ada, north(60), { distanceMeters: 6000 });
  const { data: route } = await call(mia, 'POST', '/routes', {
    fitnessActivityId: run.fitnessActivityId,
    name: 'Again',
  });
  expect(Math.abs(route.distanceMeters - pathDistanceMeters(decodePolyline(route.polyline)))).toBeLessThan(1);
});

test('a line with more places than anybody can see is thinned', async () => {
  const { data } = await record(ada, north(2), {
    externalId: 'long',
    routePolyline: encodePolyline(north(30_000, { lat: 0, lng: 0 })),
  });
  expect(decodePolyline(data.routePolyline)).toHaveLength(2000);
});

test.each([
  ['no GPX', 'hello'],
  ['a document type', `<!DOCTYPE gpx [<!ENTITY a "b">]>${gpx(TWO)}`],
  ['a single place', gpx('<trkpt lat="47.3" lon="8.5"/>')],
  ['places off the earth', gpx('<trkpt lat="147.3" lon="8.5"/><trkpt lat="1e9" lon="8.5"/>')],
  ['more than 5 MB', gpx(TWO + ' '.repeat(5 * 1024 * 1024))],
  ['endless beginnings', gpx('<trkpt lat="'.repeat(300_000))],
])('a file with %s is refused at once, with a reason for people', async (_what, text) => {
  const answer = await call(ada, 'POST', '/routes/import-gpx', { gpx: text });
  expect(answer).toMatchObject({ status: 400, message: expect.stringMatching(/^(This|A) .+\.$/) });
});

test('what lies in a privacy zone reaches nobody but its owner, whatever it is asked for', async () => {
  const through = [
    ...north(40).toReversed(),
    ...north(20, { lat: HOME.lat - 0.018, lng: HOME.lng }).toReversed(),
  ];
  const { data: run } = await record(ada, through);
  const { data: copy } = await call(mia, 'POST', '/routes', {
    fitnessActivityId: run.fitnessActivityId,
    name: "Ada's run",
  });
  const { data: drawn } = await draw(ada, through);
  expect(nearest(decodePolyline(copy.polyline))).toBeLessThan(5);

  const { data: zone } = await protectHome(ada);
  const { data: later } = await call(mia, 'POST', '/routes', {
    fitnessActivityId: run.fitnessActivityId,
    name: 'Made later',
  });
  const activityPath = `/fitness-activities/${run.fitnessActivityId}`;
  const read = async (person: Person) => {
    const { data: activity } = await call<FitnessActivity>(person, 'GET', activityPath);
    const list = await call<FitnessActivity[]>(
      person,
      'GET',
      `/creator-profiles/${ada.creatorProfileId}/fitness-activities`,
    );
    const route = await call(person, 'GET', `/routes/${drawn.routeId}`);
    const routes = await call<SavedRoute[]>(person, 'GET', '/routes');
    const files = [
      await exportGpx(person, activityPath),
      await exportGpx(person, `/routes/${drawn.routeId}`),
    ];
    return [
      decodePolyline(activity.routePolyline),
      (activity.routeTrack ?? []).map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude })),
      decodePolyline(list.data[0]?.routePolyline),
      decodePolyline(route.data.polyline),
      ...routes.data.map(({ polyline }) => decodePolyline(polyline)),
      ...files.map((file) =>
        readGpxTrack(file.gpx).map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude })),
      ),
    ];
  };
  for (const points of [...(await read(mia)), decodePolyline(later.polyline)]) {
    expect(points.length).toBeGreaterThan(5);
    expect(nearest(points)).toBeGreaterThan(400);
  }
  for (const points of await read(ada)) expect(nearest(points)).toBeLessThan(5);
  expect((await exportGpx(mia, activityPath)).gpx.match(/<trkseg>/g)).toHaveLength(2);

  await call(mia, 'DELETE', `/user/privacy-zones/${zone.privacyZoneId}`);
  expect((await call(ada, 'GET', '/user/privacy-zones')).data).toHaveLength(1);
  const remove = () => call(ada, 'DELETE', `/user/privacy-zones/${zone.privacyZoneId}`);
  expect([(await remove()).status, (await remove()).status]).toEqual([200, 200]);
});

test('a line between two distant places never leads through a zone', async () => {
  await protectHome(ada);
  const ends = [
    { lat: HOME.lat + 0.02, lng: HOME.lng },
    { lat: HOME.lat - 0.02, lng: HOME.lng },
  ];
  const { data } = await draw(ada, ends);
  expect((await call(mia, 'GET', `/routes/${data.routeId}`)).status).toBe(404);
  expect(await search(mia, '')).toEqual([]);
});

test('people have ten zones at most, of the offered sizes', async () => {
  for (let count = 0; count < 10; count += 1) await protectHome(ada);
  expect((await protectHome(ada)).status).toBe(409);
  const odd = { latitude: 1, longitude: 1, radiusMeters: 5 };
  expect((await call(mia, 'POST', '/user/privacy-zones', odd)).status).toBe(400);
});

test('a hidden activity makes no route for others', async () => {
  const { data } = await record(ada, north(10), { showInFeed: false });
  const body = { fitnessActivityId: data.fitnessActivityId, name: 'Peek' };
  expect((await call(mia, 'POST', '/routes', body)).status).toBe(404);
  expect((await call(ada, 'POST', '/routes', body)).data).toMatchObject({
    isPublic: false,
    distanceMeters: 1001,
  });
});

test('a recording makes one route for each person, however often they ask', async () => {
  const { data } = await record(ada, north(10));
  const ask = async (person: Person) => {
    const body = { fitnessActivityId: data.fitnessActivityId, name: 'Again' };
    return (await call(person, 'POST', '/routes', body)).data.routeId;
  };
  const first = await ask(ada);
  expect(await ask(ada)).toBe(first);
  expect(await ask(mia)).not.toBe(first);
});

test('a recording has the heights of a route over the same ground, and so has a route made of it', async () => {
  const hill =
    '<trkpt lat="47.3" lon="8.5"><ele>400</ele></trkpt><trkpt lat="47.318" lon="8.5"><ele>500</ele></trkpt>';
  await call(ada, 'POST', '/routes/import-gpx', { gpx: gpx(hill) });
  const heights = async (person: Person, points: readonly LatLng[]) => {
    const { data: run } = await record(person, points, { title: String(points.length) });
    const { fitnessActivityId } = run;
    const { data } = await call<FitnessActivity>(person, 'GET', `/fitness-activities/${fitnessActivityId}`);
    const { data: route } = await call(person, 'POST', '/routes', { fitnessActivityId, name: 'Again' });
    expect(route.elevationProfile).toEqual(data.elevationProfile);
    return data.elevationProfile?.map(({ altitudeMeters }) => Math.round(altitudeMeters));
  };
  expect(await heights(ada, north(10).toReversed())).toEqual([
    450, 445, 440, 435, 430, 425, 420, 415, 410, 405, 400,
  ]);
  expect(await heights(ada, north(30))).toEqual([]);
  // The file is nobody else's business.
  expect(await heights(mia, north(10))).toEqual([]);
});

test('who follows a route gets their attempts, and the best one to run against', async () => {
  const { data: route } = await draw(ada, north(30));
  const follow = (points: readonly LatLng[], startedAt: string) =>
    record(mia, points, { followedRouteId: route.routeId, startedAt, endedAt: '2026-03-30T18:00:00Z' });
  await follow(north(30), '2026-03-10T18:00:00Z');
  await follow(north(30).toReversed(), '2026-03-11T18:00:00Z');
  const last = await follow(north(12), '2026-03-12T18:00:00Z');
  expect(last.data.routeAttempts).toMatchObject([
    { routeName: 'Drawn', isCompleted: false, elapsedSeconds: null },
  ]);
  const { data } = await call(mia, 'GET', `/routes/${route.routeId}`);
  expect(data.attempts).toMatchObject([
    { isCompleted: false, coveragePercent: expect.closeTo(40, 0) },
    { isCompleted: true, isReversed: true },
    { isCompleted: true, isReversed: false, elapsedSeconds: 900 },
  ]);
  expect(data.attempts.filter(({ isPersonalBest }) => isPersonalBest)).toHaveLength(1);
  expect(data.pacing.at(-1)).toMatchObject({ elapsedSeconds: 900 });
  expect(data.attemptCount).toBe(3);
  const others = await call(ada, 'GET', `/routes/${route.routeId}`);
  expect(others.data.attempts).toEqual([]);
  const seen = await call<FitnessActivity>(ada, 'GET', `/fitness-activities/${last.data.fitnessActivityId}`);
  expect(seen.data).not.toHaveProperty('routeAttempts');
});
