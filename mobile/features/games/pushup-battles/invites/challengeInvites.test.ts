/*
 * Tests which invitation a scan of the inbox picks, and when an alert may be shown. The scan is a
 * pure function and gets a fixed time; the alert tests sign a person up in a test session and work
 * on the real stores. They read the outcome from the alert's snapshot, through `shown`.
 */
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { beforeEach, expect, test } from 'vitest';
import { app, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';
import { scanChallengeInvites } from './challengeInvites';

const NOW = Date.UTC(2026, 5, 1);
const invite = (roomId: string, secondsAgo: number, more: Partial<NotificationItem> = {}) =>
  ({
    notificationId: roomId,
    notificationType: 'ChallengeInvite',
    metadata: JSON.stringify({ roomId }),
    createdAt: new Date(NOW - secondsAgo * 1000).toISOString(),
    isRead: false,
    ...more,
  }) as NotificationItem;

// The last number is the age in seconds of the new watermark. Read and old invitations still move
// it, to 50 and 601, but those without a readable room leave it at 1000. Of two equally new ones
// the first wins, as a later one must be strictly newer.
test.each<[string, NotificationItem[], string | null, number]>([
  ['the newest', [invite('a', 50), invite('b', 20), invite('c', 20)], 'b', 20],
  ['none that was read', [invite('a', 50, { isRead: true })], null, 50],
  ['none that is old', [invite('a', 601)], null, 601],
  ['none without a room', [invite('', 5), invite('b', 5, { metadata: '{' })], null, 1000],
  ['none that was seen before', [invite('a', 1000)], null, 1000],
])('an alert shows %s', (_which, notifications, roomId, newestSecondsAgo) => {
  const scan = scanChallengeInvites(notifications, NOW - 1_000_000, NOW);
  expect(scan.alert?.roomId ?? null).toBe(roomId);
  expect(scan.newWatermarkMs).toBe(NOW - newestSecondsAgo * 1000);
});

const load = async () => ({
  ...(await import('./challengeInviteAlert')),
  ...(await import('./challengeRooms')),
});
const alertFor = (roomId: string) => ({ roomId, message: 'Come!', avatarUri: null });

let invites: Awaited<ReturnType<typeof load>>;
beforeEach(async () => {
  await signUpAs(app, server, 'mia');
  invites = await load();
});
const shown = () => invites.challengeInviteAlert.getSnapshot()?.roomId;

test('an invitation comes once, and not to rooms that somebody has joined or declined', async () => {
  invites.rememberJoinedChallenge('joined');
  invites.rememberDeclinedChallenge('declined');
  for (const roomId of ['joined', 'declined']) await invites.showChallengeInviteAlert(alertFor(roomId));
  expect(shown()).toBeUndefined();
  await invites.showChallengeInviteAlert(alertFor('one'));
  invites.clearChallengeInviteAlert('another');
  expect(shown()).toBe('one');
  // Dismissing marks the room as handled, which is why the same invitation is turned away next
  // time. Clearing with another room's id above changed nothing.
  invites.dismissChallengeInviteAlert();
  await invites.showChallengeInviteAlert(alertFor('one'));
  expect(shown()).toBeUndefined();
});

test('the next person on the device has their own invitations', async () => {
  invites.rememberJoinedChallenge('hers');
  await invites.showChallengeInviteAlert(alertFor('one'));
  await app.signOut();
  await signUpAs(app, server, 'ben');
  // A change of user empties the alert and the handled rooms, so a room that the first person
  // joined can still be shown to the second.
  expect(shown()).toBeUndefined();
  expect([...(await invites.getJoinedChallengeRoomIds())]).toEqual([]);
  await invites.showChallengeInviteAlert(alertFor('hers'));
  expect(shown()).toBe('hers');
});
