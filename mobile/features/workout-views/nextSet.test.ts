import { expect, test } from 'vitest';
import { nextEntryKey } from './nextSet';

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
