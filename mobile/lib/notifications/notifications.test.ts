import { beforeEach, expect, test, vi } from 'vitest';
import { wipeDevice } from '#/platform/storage/device.node';
import type { ChallengeInvite } from './arrivingMessages';

/** Starts the notifications as a new process would, on a phone that has never asked for permission. */
async function startApp() {
  vi.resetModules();
  const [{ notificationPhone }, handler, arriving, inbox, permission, registration, client] =
    await Promise.all([
      import('#/platform/notifications/notifications.node'),
      import('./notificationHandler'),
      import('./arrivingMessages'),
      import('./notificationInbox'),
      import('./notificationPermission'),
      import('./pushRegistration'),
      import('@corvanta/shared/src/api/client'),
    ]);
  handler.configureNotificationHandler();
  return { phone: notificationPhone, ...arriving, ...inbox, ...permission, ...registration, ...client };
}

beforeEach(wipeDevice);

const SILENT = { shows: false, sounds: false };
const FULL = { shows: true, sounds: true };

test.each([
  ['a friend likes a workout', { type: 'WorkoutLike' }, SILENT, true],
  ['an older push names its type elsewhere', { deepLinkType: 'Follow' }, SILENT, true],
  ['a rest is over', { type: 'RestTimer' }, SILENT, false],
  ['a streak is at risk', { type: 'StreakAtRisk' }, FULL, true],
  ['a type of a newer server', { type: 'SomethingNew' }, FULL, true],
  ['a challenge without a room', { type: 'ChallengeInvite', roomId: '' }, FULL, true],
  ['no type at all', {}, FULL, false],
])('in the open app, %s', async (_case, data, presentation, refreshesInbox) => {
  const app = await startApp();
  const revalidate = vi.fn<(isInboxQuery: (key: unknown) => boolean) => void>();
  app.connectInboxQueries(revalidate);
  app.connectChallengeInvites({ showInvite: () => {} });
  expect(app.phone.receive({ data })).toEqual(presentation);
  expect(revalidate).not.toHaveBeenCalled(); // nobody is signed in

  app.ensureNotificationInboxSync('ada');
  revalidate.mockClear();
  app.phone.receive({ data });
  expect(revalidate).toHaveBeenCalledTimes(refreshesInbox ? 1 : 0);
});

test('a challenge is shown by the app itself, as soon as a feature can do that', async () => {
  const app = await startApp();
  const push = { body: '', data: { type: 'PushupChallenge', deepLinkData: 'room', avatarUrl: 7 } };
  expect(app.phone.receive(push)).toEqual(FULL);

  const invites: ChallengeInvite[] = [];
  app.connectChallengeInvites({
    showInvite(invite) {
      invites.push(invite);
      throw new Error('The invite cannot be drawn');
    },
  });
  expect(app.phone.receive(push)).toEqual(SILENT);
  const message = 'You were challenged to a pushup battle. Jump in!';
  expect(invites).toEqual([{ roomId: 'room', message, avatarUri: undefined }]);
});

test.each([
  ['is shown with the chosen sound', {}, 'other', { shows: true, sounds: false }, 1],
  ['is not shown when messages are off', { messagesEnabled: false }, 'other', SILENT, 1],
  ['is not shown when its kind is off', {}, 'group', SILENT, 1],
  ['is not shown beside its own thread', {}, 'open', SILENT, 0],
])('a chat message %s', async (_case, chosen, conversationId, presentation, refreshes) => {
  const app = await startApp();
  const refreshConversations = vi.fn<() => Promise<never>>().mockRejectedValue(new Error('offline'));
  app.connectChatNotifications({
    getPreferences: () => ({ messagesEnabled: true, playSound: false, ...chosen }),
    isWanted: (thread) => thread !== 'group',
    isThreadOnScreen: (thread) => thread === 'open',
    refreshConversations,
  });
  expect(app.phone.receive({ data: { type: 'ChatMessage', conversationId } })).toEqual(presentation);
  expect(refreshConversations).toHaveBeenCalledTimes(refreshes);
});

test('people are asked until their answer is final', async () => {
  const app = await startApp();
  Object.assign(app.phone, { permission: 'undetermined', answer: 'denied' });
  expect(await app.requestNotificationPermissionOnlyAsync()).toBe('denied');
  expect(app.phone.channels.map(({ id }) => id)).toEqual([
    'default',
    'social',
    'reminders',
    'streak',
    'messages',
  ]);
  const restarted = await startApp();
  Object.assign(restarted.phone, { permission: 'denied', answer: 'granted' });
  expect(await restarted.requestNotificationPermissionOnlyAsync()).toBe('denied');
  expect(restarted.phone.questions).toBe(0);
  expect(restarted.phone.channels).toEqual([]);

  // The settings may ask again, because the person pressed a button for it.
  expect(await restarted.registerForPushNotificationsAsync()).toBe('token of test-project');
  expect(await restarted.getNotificationPermissionStatus()).toBe('granted');
});

test('the server learns the token, and nobody else does', async () => {
  const app = await startApp();
  const logged = vi.spyOn(console, 'info');
  const requests: unknown[] = [];
  app.setClient(async ({ url, data }) => {
    requests.push([url, data]);
    return { data: {} };
  });
  await expect(app.registerDeviceWithAPI()).rejects.toThrow('registerForPushNotificationsAsync');
  const token = await app.registerForPushNotificationsAsync();
  await app.registerDeviceWithAPI();
  expect(requests).toEqual([['/notifications/device', { token }]]);
  expect(JSON.stringify(logged.mock.calls)).not.toContain(token);
});
