import { expect, test } from 'vitest';
import {
  clampTiltSensitivity,
  describeTiltSensitivity,
  tiltPeekProgress,
  tiltPeekSignedProgress,
  tiltThresholdsFor,
} from './tiltPeek';

test.each([
  [2.5, 3],
  [0, 1],
  [9, 5],
  [Number.NaN, 3],
  [Infinity, 3],
])('a sensitivity of %f counts as %i', (given, level) => {
  expect(clampTiltSensitivity(given)).toBe(level);
});

test('a lean shows nothing at first, and then more and more', () => {
  const medium = tiltThresholdsFor(3);
  expect([0.06, 0.5, 2].map((angle) => tiltPeekProgress(angle, medium))).toEqual([0, 1, 1]);
  expect(tiltPeekSignedProgress(-0.39, medium)).toBeCloseTo(-0.75);
  expect(Object.is(tiltPeekSignedProgress(-0.01, medium), 0)).toBe(true);
  expect(describeTiltSensitivity(1)).toEqual({ startDeg: 7, fullDeg: 47 });
});
