import type { PoopImportResult, PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { changeAccount } from '../account/accounts.ts';
import { openFollows } from '../access/follows.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { dropsSchema } from './dropRows.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
let people: Record<'ada' | 'close' | 'friend' | 'fan' | 'stranger', Person>;

beforeAll(async () => {
  server = await start({ clock: () => Date.UTC(2026, 5, 10, 12) });
  const [ada, close, friend, fan] = ['ada', 'close', 'friend', 'fan'].map((name) =>
    signedIn(server, name),
  ) as [Person, Person, Person, Person];
  people = { ada, close, friend, fan, stranger: signedIn(server, 'stranger') };
  const follows = openFollows(server.context);
  for (const person of [close, friend, fan]) follows.follow(person.userId, ada.userId);
  for (const person of [close, friend]) follows.follow(ada.userId, person.userId);
});
afterAll(() => server.close());

const call = <Data>({ accessToken }: Person, method: string, path: string, body?: object) =>
  callApi<Data>(server, method, path, { accessToken, ...(body && { body }) });
const log = (visibility: string, minute: number) =>
  call<PoopLog>(people.ada, 'POST', '/poop-logs', {
    bristolType: 4,
    rating: 5,
    loggedAt: `2026-06-10T10:${minute}:00Z`,
    visibility,
  });

test('a drop is seen by those whom it is shown to, in lists and by itself', async () => {
  const { ada, close, stranger } = people;
  const ids = { creatorProfileIds: [close.creatorProfileId] };
  expect((await call(ada, 'PUT', '/poop-logs/close-friends', ids)).status).toBe(200);
  expect(
    (await call(ada, 'PUT', '/poop-logs/close-friends', { creatorProfileIds: [stranger.creatorProfileId] }))
      .status,
  ).toBe(400);

  const drops: Record<string, PoopLog> = {};
  for (const [index, visibility] of ['PRIVATE', 'CLOSE_FRIENDS', 'FRIENDS', 'PUBLIC'].entries()) {
    drops[visibility] = (await log(visibility, 10 + index)).data;
  }
  const seen = async (person: Person) => {
    const { data } = await call<PoopLog[]>(person, 'GET', '/poop-logs/feed');
    const reacted = await Promise.all(
      Object.values(drops).map(async ({ poopLogId }) => {
        const { status } = await call(person, 'POST', `/poop-logs/${poopLogId}/reaction`);
        return status === 200 ? poopLogId : [];
      }),
    );
    expect(new Set(reacted.flat())).toEqual(new Set(data.map(({ poopLogId }) => poopLogId)));
    return data.map(({ visibility }) => visibility);
  };
  expect(await seen(people.close)).toEqual(['PUBLIC', 'FRIENDS', 'CLOSE_FRIENDS']);
  expect(await seen(people.friend)).toEqual(['PUBLIC', 'FRIENDS']);
  expect(await seen(people.fan)).toEqual(['PUBLIC']);
  expect(await seen(people.stranger)).toEqual([]);

  // Two reactions of one person are one.
  await call(people.fan, 'POST', `/poop-logs/${drops.PUBLIC?.poopLogId}/reaction`);
  const own = (await call<PoopLog[]>(ada, 'GET', '/poop-logs/feed?scope=mine')).data;
  expect(own[0]).toMatchObject({ isOwner: true, reactionCount: 3, hasReacted: false });

  // Friends again are no close friends by that.
  const follows = openFollows(server.context);
  follows.unfollow(people.close.userId, ada.userId);
  follows.follow(people.close.userId, ada.userId);
  expect(await seen(people.close)).toEqual(['PUBLIC', 'FRIENDS']);
});

test('close friends who were friends no longer by the last start are none after it', () => {
  const { ada, friend, fan } = people;
  const { database } = server.context;
  const add = database.prepare('INSERT INTO close_friends VALUES (?, ?)');
  for (const { userId } of [friend, fan]) add.run(ada.userId, userId);
  database.exec(dropsSchema);
  expect(database.prepare('SELECT friend_id FROM close_friends').all()).toEqual([
    { friend_id: friend.userId },
  ]);
});

test('a drop that is logged again after a lost answer is shown as the last try says', async () => {
  const { data: first } = await log('PUBLIC', 40);
  expect((await log('PRIVATE', 40)).data).toMatchObject({ ...first, visibility: 'PRIVATE' });
});

test('nobody but its owner deletes a drop', async () => {
  const { poopLogId } = (await log('PUBLIC', 50)).data;
  const path = `/poop-logs/${poopLogId}`;
  const react = async () => (await call(people.fan, 'POST', `${path}/reaction`)).status;
  expect(await react()).toBe(200);
  await call(people.fan, 'DELETE', path);
  expect(await react()).toBe(200);
  expect((await call(people.ada, 'DELETE', path)).status).toBe(200);
  expect(await react()).toBe(404);
});

test('only her friends learn where a girl of 14 was', async () => {
  const { ada, friend, fan } = people;
  const place = { latitude: 47.37, longitude: 8.54, locationName: 'Home' };
  const drop = {
    bristolType: 4,
    rating: 5,
    loggedAt: '2026-06-10T11:00:00Z',
    visibility: 'PUBLIC',
    ...place,
  };
  await call(ada, 'POST', '/poop-logs', drop);
  const placeFor = async (person: Person) => {
    const { data } = await call<PoopLog[]>(person, 'GET', '/poop-logs/feed');
    const { latitude, locationName } = data[0] ?? {};
    return [latitude, locationName];
  };
  const known = [47.37, 'Home'];
  expect(await placeFor(fan)).toEqual(known);
  const userPrivateMeta = { birthDate: '2012-01-01' };
  changeAccount(server.context, ada.userId, { settings: { userPrivateMeta } });
  expect(await placeFor(fan)).toEqual([undefined, undefined]);
  expect(await placeFor(friend)).toEqual(known);
  expect(await placeFor(ada)).toEqual(known);
  changeAccount(server.context, ada.userId, { settings: { userPrivateMeta: {} } });
});

test('an export of another app is taken over once, and says what could not be read', async () => {
  const text = [
    'Stars;Unknown;Date;Lat;Lng;Place',
    '5;x;2026-06-01T08:00:00Z;47.37;8.54;"Home; upstairs"',
    '5;x;2026-06-01T08:00:00Z;47.37;8.54;Home',
    '4;x;2099-01-01T08:00:00Z;;;',
    '4;x;2026-06-02T08:00:00Z;97;8;',
    '',
  ].join('\n');
  const send = async () => {
    const form = new FormData();
    form.append('file', new Blob([text]), 'drops.csv');
    const response = await fetch(`${server.url}/api/poop-logs/import`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${people.fan.accessToken}` },
      body: form,
    });
    return ((await response.json()) as { data: PoopImportResult }).data;
  };
  expect(await send()).toMatchObject({
    imported: 1,
    duplicates: 1,
    failed: 2,
    errors: [{ row: 4 }, { row: 5 }],
  });
  expect(await send()).toMatchObject({ imported: 0, duplicates: 2 });
  const [drop] = (await call<PoopLog[]>(people.fan, 'GET', '/poop-logs/feed?scope=mine')).data;
  expect(drop).toMatchObject({
    visibility: 'PRIVATE',
    rating: 5,
    locationName: 'Home; upstairs',
    latitude: 47.37,
  });
});
