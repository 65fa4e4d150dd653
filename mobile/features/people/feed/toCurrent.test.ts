import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { expect, test } from 'vitest';
import { toCurrent } from './toCurrent';

const run = (more: Partial<FitnessActivity>) =>
  ({
    fitnessActivityId: 'run',
    title: 'Run',
    showInFeed: true,
    updatedAt: '2026-01-01',
    ...more,
  }) as FitnessActivity;
const rowOf = (feedItem: FeedItem) =>
  ({ feedItem, localSyncStatus: null, source: 'server', isDirty: false }) as const;
const runRow = rowOf({ feedItemId: 'run', feedItemType: 'ACTIVITY', fitnessActivity: run({}) });

test.each([
  ['has another title', { title: 'Hills', updatedAt: '2026-01-02' }, ['Hills']],
  ['was hidden', { showInFeed: false, updatedAt: '2026-01-02' }, []],
  ['was hidden before, and shown again', { showInFeed: false, updatedAt: '2025-12-31' }, ['Run']],
])('a run that %s', (_, more, titles) => {
  const left = toCurrent(runRow, new Map([['run', run(more)]]), new Set());
  expect(left.map(({ feedItem }) => feedItem.fitnessActivity?.title)).toEqual(titles);
});

test('a workout that somebody has taken back is gone, and others stay as they were', () => {
  const [gone, other] = ['gone', 'other'].map((feedItemId) => rowOf({ feedItemId, feedItemType: 'WORKOUT' }));
  const left = [gone, other].flatMap((row) => (row ? toCurrent(row, new Map(), new Set(['gone'])) : []));
  expect(left).toEqual([other]);
  expect(left[0]).toBe(other);
});
