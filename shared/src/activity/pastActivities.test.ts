import { expect, test } from 'vitest';
import type { FitnessActivity } from './FitnessActivity.ts';
import { pickedHistoryEntry, resolveHistorySelection, toHistoryEntries } from './historyEntries.ts';
import { mergeActivities } from './pastActivities.ts';

const at = (day: number) => new Date(Date.UTC(2026, 2, day, 12)).toISOString();
const run = (externalId: string, day: number): FitnessActivity => ({
  fitnessActivityId: `server-${externalId}`,
  creatorProfileId: 'me',
  activityType: 'RUN',
  source: 'MANUAL',
  startedAt: at(day),
  endedAt: at(day),
  durationSeconds: 600,
  externalId,
  showInFeed: true,
});
const recorded = (id: string, day: number, fitnessActivityId?: string) => ({
  recording: { id, startedAt: at(day), ...(fitnessActivityId && { fitnessActivityId }) },
  request: run(`recorder:${id}`, day),
});

test('a recording whose upload was accepted stands once, also when the answer was lost', () => {
  const server = [run('recorder:lost', 3), run('recorder:told', 2), run('watch', 1)];
  const own = [recorded('lost', 3), recorded('told', 2, 'server-recorder:told'), recorded('waiting', 4)];
  expect(mergeActivities(own, server).map(({ key, post }) => [key, post?.fitnessActivityId])).toEqual([
    ['waiting', undefined],
    ['lost', 'server-recorder:lost'],
    ['told', 'server-recorder:told'],
    ['server-watch', 'server-watch'],
  ]);
});

test('older recordings wait until the server has told what lies between them', () => {
  const own = [recorded('old', 1, 'server-old'), recorded('new', 9, 'server-new')];
  const keysOf = (hasMore: boolean) =>
    mergeActivities(own, [run('watch', 5)], hasMore).map(({ key, unsent }) => [key, unsent]);
  expect(keysOf(true)).toEqual([
    ['new', null],
    ['server-watch', null],
  ]);
  expect(keysOf(false)).toHaveLength(3);
});

const log = (workoutId: string, day: number) => ({ workoutId, workoutLogEndedAt: at(day) });
const workouts = [log('new', 9), log('old', 5)];
const runs = mergeActivities([], [run('b', 7), run('a', 2)]);

test('the list ends where one kind has more to read', () => {
  const keysOf = (hasMore: { workouts: boolean; runs: boolean }) =>
    toHistoryEntries(
      { items: workouts, hasMore: hasMore.workouts },
      { items: runs, hasMore: hasMore.runs },
    ).map(({ key }) => key);
  const all = ['workout-new', 'activity-server-b', 'workout-old', 'activity-server-a'];
  expect(keysOf({ workouts: false, runs: false })).toEqual(all);
  expect(keysOf({ workouts: true, runs: true })).toEqual(all.slice(0, 3));
});

test('beside the list stands what was chosen, else the latest once everything has been read', () => {
  const entries = toHistoryEntries({ items: workouts, hasMore: false }, { items: runs, hasMore: false });
  const hasPage = ({ key }: { key: string }) => key !== 'workout-new';
  const select = (pickedKey: string | null, sourcesSettled: boolean) =>
    resolveHistorySelection({ entries, pickedKey, hasPage, sourcesSettled })?.key;
  expect(select('workout-old', false)).toBe('workout-old');
  expect(select('gone', false)).toBeUndefined();
  expect(select('gone', true)).toBe('activity-server-b');
  expect(pickedHistoryEntry(entries, 'workout-new', hasPage)).toBeNull();
});
