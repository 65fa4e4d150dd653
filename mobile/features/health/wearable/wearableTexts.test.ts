import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { syncedAgo } from './syncedAgo';
import { whenLabel } from './whenLabel';

const TODAY = '2026-03-11'; // a Wednesday

test.each([
  ['night', '2026-03-11', 'Last night', 'From Tuesday night'],
  ['night', '2026-03-08', 'Saturday night', 'From Saturday night'],
  ['night', '2026-03-06', 'Thursday night', 'From Thursday night'],
  ['night', '2026-03-03', 'Night of Mar 2', 'From the night of Mar 2'],
  ['day', '2026-03-11', 'Today', 'Today'],
  ['day', '2026-03-10', 'Yesterday', 'From yesterday'],
  ['day', '2026-03-05', 'Thursday', 'From Thursday'],
  ['day', '2026-03-04', 'Mar 4', 'From Mar 4'],
] as const)('a %s of %s is "%s", or "%s"', (kind, date, plain, withFrom) => {
  const say = (from: boolean) => whenLabel({ date, kind, today: TODAY, from }, inEnglish, 'en-US');
  expect([say(false), say(true)]).toEqual([plain, withFrom]);
});

test('for an older day a night is named by the days before that one', () => {
  const when = { date: '2026-02-20', kind: 'night', today: TODAY, reference: '2026-02-21' } as const;
  expect(whenLabel(when, inEnglish, 'en-US')).toBe('Thursday night');
});

test.each([
  [-5, 'just now'],
  [1, 'just now'],
  [59, '59 minutes ago'],
  [119, 'an hour ago'],
  [23 * 60, '23 hours ago'],
  [47 * 60, 'yesterday'],
  [48 * 60, '2 days ago'],
])('after %i minutes the figures are of %s', (minutes, time) => {
  const now = Date.parse('2026-03-11T08:00:00Z');
  const fetchedAt = new Date(now - minutes * 60_000).toISOString();
  expect(syncedAgo(fetchedAt, now, inEnglish)).toBe(`Last synced ${time}`);
  expect(syncedAgo('once', now, inEnglish)).toBeNull();
});
