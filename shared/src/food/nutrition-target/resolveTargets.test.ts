import { expect, test } from 'vitest';
import { DEFAULT_MACRO_TARGETS, isOnTarget, resolveTargets } from './resolveTargets.ts';

test('what a target leaves open is what suits most people', () => {
  expect(resolveTargets(null)).toEqual({ kcal: 2200, protein: 165, carb: 220, fat: 73 });
  const odd = { dailyKcal: 1999.6, proteinG: '150' as unknown as number, carbG: 0 };
  expect(resolveTargets(odd)).toEqual({ kcal: 2000, protein: 165, carb: 0, fat: 73 });
});

test.each([
  [{ kcal: 2370 }, {}, true],
  [{ kcal: 2380 }, {}, false],
  [{ fat: 500 }, { fat: 0 }, true],
  [{ fat: 90 }, {}, false],
])('eating %o against %o is on target: %s', (actual, target, expected) => {
  const usual = DEFAULT_MACRO_TARGETS;
  expect(isOnTarget({ ...usual, ...actual }, { ...usual, ...target })).toBe(expected);
});
