import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { historyTimestamp, toHistoryRows, weekLabel } from './historyWeeks.ts';

const NOW = new Date(2026, 2, 12, 0, 10);

test.each([
  [new Date(2026, 2, 12, 9, 41), /^Today · 9:41/],
  [new Date(2026, 2, 11, 23, 30), /^Yesterday · 11:30/],
  [new Date(2026, 2, 13, 9, 0), /^Mar 13 · 9:00/],
  [new Date(2025, 2, 12, 9, 0), /^Mar 12, 2025 · 9:00/],
])('%s is named as people say it', (date, text) => {
  expect(historyTimestamp(date.toISOString(), inEnglish, 'en-US', NOW)).toMatch(text);
});

test('a time that cannot be read has no name', () => expect(historyTimestamp('', inEnglish)).toBe(''));

test('workouts stand under the week in which they ended', () => {
  const log = (day: number) => ({ key: `log-${day}`, at: new Date(2026, 2, day, 23, 30).getTime() });
  const rows = toHistoryRows([log(10), log(8), log(2)], 1);
  expect(rows.map((row) => (row.type === 'week' ? [row.key, row.count] : row.key))).toEqual([
    ['2026-03-09', 1],
    'log-10',
    ['2026-03-02', 2],
    'log-8',
    'log-2',
  ]);
  const labelOf = (firstDay: string) => inEnglish(weekLabel(firstDay, '2026-03-12', 1, 'en-US'));
  expect(['2026-03-09', '2026-03-02', '2026-02-23'].map(labelOf)).toEqual([
    'This Week',
    'Last Week',
    'Feb 23 – Mar 1',
  ]);
});
