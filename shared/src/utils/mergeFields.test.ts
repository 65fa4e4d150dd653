import { expect, test } from 'vitest';
import { changedFields, mergeChanges } from './mergeFields.ts';

test('of a form, only what was changed is sent', () => {
  const opened = { name: 'Iron', text: 'Mornings', tags: ['a'], photo: undefined };
  expect(changedFields(opened, { ...opened, text: '', photo: null as never })).toEqual({ text: '' });
  expect(changedFields(null, opened)).toEqual(opened);
});

const links = [
  { id: '1', title: 'Shop', url: 'a' },
  { id: '2', title: 'Blog', url: 'b' },
];

test.each<[string, unknown, unknown, unknown, unknown]>([
  ['both additions', ['knee'], ['knee', 'calf'], ['knee', 'wrist'], ['knee', 'wrist', 'calf']],
  ['a removal and an addition', ['knee', 'hip'], ['knee', 'hip', 'calf'], ['hip'], ['hip', 'calf']],
  ['what the other side took away', ['knee', 'hip'], ['hip'], ['knee', 'hip', 'calf'], ['hip', 'calf']],
  [
    'a new order and an addition',
    ['a', 'b', 'c'],
    ['a', 'b', 'c', 'd'],
    ['c', 'a', 'b'],
    ['c', 'd', 'a', 'b'],
  ],
  ['lists without a known beginning', null, ['calf'], ['wrist'], ['wrist', 'calf']],
  ['a list that holds the same twice, of which the later save counts', [1, 1], [1, 2], [1, 1, 3], [1, 1, 3]],
  [
    'records inside',
    { pace: { goal: 1, unit: 'kg' }, notes: 'x' },
    { pace: { goal: 1, unit: 'lb' }, notes: 'x', day: 3 },
    { pace: { goal: 2, unit: 'kg' }, notes: null },
    { pace: { goal: 2, unit: 'lb' }, notes: null, day: 3 },
  ],
  ['a field that was taken out', { a: 1, b: 2 }, { a: 1, b: 2, c: 3 }, { b: 2 }, { b: 2, c: 3 }],
  ['a list that the other side emptied', { a: ['x'] }, { a: null }, { a: ['x'] }, { a: null }],
  ['an addition to a list that the other side emptied', ['x'], null, ['x', 'y'], ['y']],
  ['the same field, of which the later save counts', { a: 1 }, { a: 2 }, { a: 3 }, { a: 3 }],
  [
    'items by their id',
    links,
    [{ ...links[0], title: 'Store' }, links[1]],
    [{ ...links[0], url: 'c' }],
    [{ id: '1', title: 'Store', url: 'c' }],
  ],
])('joins %s', (_what, before, stored, now, merged) => {
  expect(mergeChanges(before, stored, now)).toEqual(merged);
});
