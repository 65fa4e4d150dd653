import { expect, test } from 'vitest';
import { getDisplaySetNumber, hasDropsetContinuation, nextSetNumber, numberSets } from './setNumbers.ts';
import { inEnglish } from '../../../localization/phrase.ts';
import { nameOfSet } from './nameOfSet.ts';
import type { ExerciseSet, SetType } from '../../measurements/WorkoutDataEntry.ts';

const sets = (...types: (SetType | 'start')[]): ExerciseSet[] =>
  types.map((type) => (type === 'start' ? { setType: 'dropset', isDropsetStart: true } : { setType: type }));

test.each<[string, ExerciseSet[], (number | null)[]]>([
  [
    'warm-ups and the rest of a chain have no number',
    sets('warmup', 'normal', 'dropset', 'dropset', 'myorep', 'normal'),
    [null, 1, 2, null, 3, 4],
  ],
  ['a start flag opens a new chain', sets('dropset', 'dropset', 'start', 'dropset'), [1, null, 2, null]],
  ['a warm-up between drop sets ends the chain', sets('dropset', 'warmup', 'dropset'), [1, null, 2]],
])('%s', (_name, list, numbers) => {
  expect(list.map((_set, index) => getDisplaySetNumber(list, index))).toEqual(numbers);
  expect(getDisplaySetNumber(list, list.length)).toBeNull();
});

test('a set is called by the number that it shows, or by its kind', () => {
  const list = sets('warmup', 'normal', 'dropset', 'dropset', 'failure');
  expect(list.map((_set, index) => inEnglish(nameOfSet(list, index)))).toEqual([
    'Warm-up',
    'Set 1',
    'Set 2',
    'Drop set',
    'Set 3',
  ]);
});

test('a chain links each set to the one that continues it', () => {
  const chain = sets('normal', 'dropset', 'dropset', 'start');
  expect(chain.map((_set, index) => hasDropsetContinuation(chain, index))).toEqual([
    false,
    true,
    false,
    false,
  ]);
});

test('sets are numbered in list order, and left alone when they are', () => {
  const numbered = numberSets([{ setCompleted: true }, { setNumber: 2 }, { setNumber: 2 }]);
  expect(numbered).toEqual([{ setNumber: 1, setCompleted: true }, { setNumber: 2 }, { setNumber: 3 }]);
  expect(numberSets(numbered)).toBe(numbered);
  expect(nextSetNumber(numbered)).toBe(4);
  expect(nextSetNumber([])).toBe(1);
});
