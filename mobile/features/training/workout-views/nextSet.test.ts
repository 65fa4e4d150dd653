import { expect, test } from 'vitest';
import { followingEntryKey, nextEntryKey } from './nextSet';

const entry = (entryKey: string, done: number, exerciseGroupId: number | null = null) => ({
  entryKey,
  exerciseGroupId,
  exerciseData: [0, 1].map((index) => ({ setCompleted: index < done })),
});

test.each([
  ['a single exercise goes on with itself', [entry('a', 1), entry('b', 0)], 'a', 'a'],
  ['a finished one makes room for the next', [entry('a', 2), entry('b', 0)], 'a', 'b'],
  ['a superset goes to and fro', [entry('a', 1, 4), entry('b', 0, 4), entry('c', 0)], 'a', 'b'],
  ['what was left out comes at the end', [entry('a', 0), entry('b', 2)], 'b', 'a'],
  ['nothing follows the last set', [entry('a', 2)], 'a', null],
])('%s', (_rule, entries, from, next) => {
  expect(nextEntryKey(entries, from)).toBe(next);
});

test.each([
  ['with a plan', '8-12', null, 'b'],
  ['without one', null, null, null],
  ['without one, in a superset', null, 4, 'b'],
])('a finished exercise %s makes room by itself: %s', (_case, measurementPlaceholder, group, next) => {
  const setMeasurements = [{ measurementCode: 'REPS', measurementValue: 8, measurementPlaceholder }];
  const logged = { ...entry('a', 2, group), exerciseData: [{ setCompleted: true, setMeasurements }] };
  expect(followingEntryKey([logged, entry('b', 0, group)], 'a')).toBe(next);
});
