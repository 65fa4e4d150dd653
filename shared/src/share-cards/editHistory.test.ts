import { expect, test } from 'vitest';
import { type EditHistory, emptyHistory, recordHistory, redoHistory, undoHistory } from './editHistory.ts';

type Edit = [before: string, at: number, key?: string];
const after = (...edits: Edit[]) =>
  edits.reduce(
    (history, [before, at, key]) => recordHistory(history, before, at, key),
    emptyHistory<string>(),
  );

test.each<[string, Edit[], string[]]>([
  [
    'of one thing in quick succession are one step',
    [
      ['a', 0, 'k'],
      ['b', 500, 'k'],
      ['c', 1300, 'k'],
    ],
    ['a'],
  ],
  [
    'after a pause are another step',
    [
      ['a', 0, 'k'],
      ['b', 900, 'k'],
    ],
    ['a', 'b'],
  ],
  [
    'of something else are another step',
    [
      ['a', 0, 'k'],
      ['b', 1, 'l'],
    ],
    ['a', 'b'],
  ],
  [
    'without a key never join',
    [
      ['a', 0],
      ['b', 1],
    ],
    ['a', 'b'],
  ],
  [
    'that begin with the same state are one step',
    [
      ['a', 0],
      ['a', 5000],
    ],
    ['a'],
  ],
])('edits %s', (_case, edits, past) => {
  expect(after(...edits).past).toEqual(past);
});

test('only the newest 80 steps can be undone', () => {
  const { past } = after(...Array.from({ length: 81 }, (_, at): Edit => [`${at}`, at]));
  expect([past.length, past[0], past.at(-1)]).toEqual([80, '1', '80']);
});

test('what was undone can be redone, until something new is done', () => {
  const start = after(['a', 0, 'k'], ['b', 5000, 'k']);
  const undone = undoHistory(start, 'c');
  expect(undone?.restore).toBe('b');
  const history = undone?.history as EditHistory<string>;
  const redone = redoHistory(history, 'b');
  expect(redone?.restore).toBe('c');
  expect(redone?.history.past).toEqual(['a', 'b']);
  expect(redoHistory(recordHistory(history, 'b', 5001, 'k'), 'd')).toBeNull();
  expect(undoHistory(emptyHistory(), 'a')).toBeNull();
});
