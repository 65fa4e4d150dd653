/*
 * Follows one choice through its steps: the whole chest, only its upper part, the whole again, and
 * none, while the biceps stay chosen throughout.
 */
import { expect, test } from 'vitest';
import { toggleGroup, togglePart } from './muscleChoice';

test('a part narrows its group down, and the last one to go gives the whole group back', () => {
  const whole = toggleGroup(['BICEPS'], 'CHEST');
  expect(whole).toEqual(['BICEPS', 'CHEST']);
  const upper = togglePart(whole, 'CHEST', 'UPPER_CHEST');
  expect(upper).toEqual(['BICEPS', 'UPPER_CHEST']);
  expect(togglePart(upper, 'CHEST', 'UPPER_CHEST')).toEqual(whole);
  expect(toggleGroup(upper, 'CHEST')).toEqual(['BICEPS']);
});
