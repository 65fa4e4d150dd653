import { expect, test } from 'vitest';
import { estimateOneRepMax, type LiftedSet } from './oneRepMax.ts';

test.each<[string, LiftedSet, number | null]>([
  ['no reserve', { weight: 100, reps: 5 }, 116.67],
  ['two in reserve', { weight: 100, reps: 5, rpe: 8 }, 123.33],
  ['half a repetition in reserve', { weight: 80, reps: 10, rpe: 7.5 }, 113.33],
  ['a single with one in reserve', { weight: 100, reps: 1, rpe: 9 }, 106.67],
  ['a true single', { weight: 100, reps: 1, rpe: 10 }, 100],
  ['an effort too low to count on', { weight: 100, reps: 5, rpe: 5 }, 116.67],
  ['a reserve that leads past 15', { weight: 100, reps: 12, rpe: 6 }, 140],
  ['more than 15 repetitions', { weight: 100, reps: 16 }, 100],
  ['half repetitions', { weight: 100, reps: 2.5 }, null],
  ['no repetitions', { weight: 100, reps: 0 }, null],
  ['no weight', { weight: 0, reps: 5 }, null],
  ['an open set', { weight: 100, reps: 5, setCompleted: false }, null],
])('%s', (_name, set, estimate) => {
  expect(estimateOneRepMax(set)).toBe(estimate);
});
