import { expect, test } from 'vitest';
import { keepShape, type Shape } from './keepShape.ts';

const exercise = { name: 'text', tags: ['text'], parts: [{ code: 'text', share: 'number' }] } as const;

test.each<[string, unknown, Shape, unknown]>([
  ['what fits', { name: 'Plank', tags: ['A'] }, exercise, { name: 'Plank', tags: ['A'] }],
  ['null, and fields without a shape', { name: null, more: {} }, exercise, { name: null, more: {} }],
  ['all but an odd field', { name: 7, tags: ['A'] }, exercise, { tags: ['A'] }],
  ['no list that is none', { name: 'Plank', tags: {}, parts: 'A' }, exercise, { name: 'Plank' }],
  ['the other items of a list', { tags: ['A', 7, null, ['B'], 'C'] }, exercise, { tags: ['A', 'C'] }],
  ['the rest of an item', { parts: [{ code: 'A', share: '5' }, 5] }, exercise, { parts: [{ code: 'A' }] }],
  ['lists in lists', [['A', 1], 'B', []], [['text']], [['A'], []]],
  ['nothing of another type', 'yes', 'flag', undefined],
])('keeps %s', (_, value, shape, kept) => {
  expect(keepShape(value, shape)).toEqual(kept);
});
