import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { expect, test } from 'vitest';
import { buildRows, getSquadInvite } from './notificationRows';

const now = new Date(2026, 4, 20, 9).getTime();
const at = (notificationId: string, date?: Date): NotificationItem => ({
  notificationId,
  ...(date && { createdAt: date.toISOString() }),
});

test('notifications stand under how long ago they were, and what is new stands first', () => {
  const rows = buildRows(
    [
      at('past midnight', new Date(2026, 4, 20, 0, 5)),
      at('last night', new Date(2026, 4, 19, 23)),
      at('8 days', new Date(2026, 4, 12)),
      at('31 days', new Date(2026, 3, 19)),
      at('no date'),
      at('unread', new Date(2026, 0, 1)),
    ],
    new Set(['unread']),
    now,
  );
  expect(rows.map(({ key }) => key)).toEqual([
    'header-New',
    'unread',
    'header-Today',
    'past midnight',
    'header-This Week',
    'last night',
    'header-This Month',
    '8 days',
    'header-Earlier',
    '31 days',
    'no date',
  ]);
  expect(buildRows([], new Set(), now)).toEqual([]);
});

test.each([
  ['7', '{"squadName":"Early birds"}', { squadId: '7', squadName: 'Early birds' }],
  ['7', 'no JSON', { squadId: '7' }],
  ['', null, null],
])('an invitation to squad "%s" with %s', (relatedEntityId, metadata, expected) => {
  const invite = { notificationId: 'n', notificationType: 'SquadInvite', relatedEntityId, metadata } as const;
  expect(getSquadInvite(invite)).toEqual(expected);
});
