import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { listen } from '../testing/listen.ts';
import { signedIn } from '../testing/signedIn.ts';
import { notify, withdraw } from './notify.ts';

let server: RunningServer;
let now = Date.UTC(2026, 0, 1);

beforeEach(async () => {
  server = await start({ clock: () => now });
});
afterEach(() => server.close());

const call = (accessToken: string, path: string, method = 'GET') =>
  callApi(server, method, `/notifications${path}`, { accessToken });

test('an inbox is read page by page, newest first, and belongs to one person', async () => {
  const ada = signedIn(server, 'ada');
  const grace = signedIn(server, 'grace');
  for (const notificationType of ['Follow', 'WorkoutLike', 'SquadInvite'] as const) {
    now += 1000;
    notify(server.context, ada.userId, {
      notificationType,
      actorCreatorProfileId: grace.creatorProfileId,
      metadata: { squadName: 'Early birds' },
    });
  }

  expect(await call(ada.accessToken, '?page=1&pageSize=2')).toMatchObject({
    data: [
      {
        notificationType: 'SquadInvite',
        createdAt: new Date(now).toISOString(),
        isRead: false,
        metadata: '{"squadName":"Early birds"}',
        actorCreatorProfile: { creatorProfileId: grace.creatorProfileId, userName: 'grace' },
      },
      { notificationType: 'WorkoutLike' },
    ],
    pagination: { currentPage: 1, totalPages: 2, totalCount: 3, hasNext: true },
  });
  expect(await call(ada.accessToken, '?page=2&pageSize=2')).toMatchObject({
    data: [{ notificationType: 'Follow' }],
    pagination: { hasNext: false },
  });
  expect((await call(grace.accessToken, '')).data).toEqual([]);

  expect((await call(ada.accessToken, '/unread/count')).data).toBe(3);
  await call(ada.accessToken, '/read-all', 'PUT');
  expect((await call(ada.accessToken, '/unread/count')).data).toBe(0);

  await call(grace.accessToken, '', 'DELETE');
  expect((await call(ada.accessToken, '')).data).toHaveLength(3);
  await call(ada.accessToken, '', 'DELETE');
  expect(await call(ada.accessToken, '')).toMatchObject({ data: [], pagination: { totalPages: 0 } });
});

test('what somebody has switched off never reaches them', async () => {
  const ada = signedIn(server, 'ada');
  const settings = { ...ada, body: { cheers: false } };
  expect((await callApi(server, 'PUT', '/notifications/preferences', settings)).status).toBe(200);
  for (const notificationType of ['WorkoutLike', 'Comment'] as const) {
    notify(server.context, ada.userId, { notificationType });
  }
  expect((await call(ada.accessToken, '')).data).toMatchObject([{ notificationType: 'Comment' }]);
});

test('one switch of the chat leaves the others as another device has set them', async () => {
  const { accessToken } = signedIn(server, 'ada');
  const save = async (chat: object) =>
    (await callApi(server, 'PUT', '/notifications/preferences', { accessToken, body: { chat } })).data;
  await save({ groups: false, requests: true });
  expect(await save({ requests: false })).toMatchObject({ chat: { groups: false, requests: false } });
});

test('open devices hear when something comes into their inbox, and when it goes', async () => {
  const ada = signedIn(server, 'ada');
  const grace = signedIn(server, 'grace');
  const device = await listen(server, ada.accessToken);
  notify(server.context, ada.userId, {
    notificationType: 'Follow',
    actorCreatorProfileId: grace.creatorProfileId,
  });
  await device.next('notifications');
  await call(ada.accessToken, '/read-all', 'PUT');
  await device.next('notifications');
  await call(ada.accessToken, '/read-all', 'PUT'); // nothing was left to read
  withdraw(server.context, ada.userId, ['Follow'], grace);
  await device.next('notifications');
  withdraw(server.context, ada.userId, ['Follow'], grace); // there is none left
  notify(server.context, grace.userId, { notificationType: 'Follow' });
  await callApi(server, 'GET', '/notifications', ada);
  expect(device.heard).toEqual([]);
});
