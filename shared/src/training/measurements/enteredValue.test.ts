import { expect, test } from 'vitest';
import { hasMeaningfulMeasurementValue, isSkippedSet, toStoredMeasurementValue } from './enteredValue.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { MeasurementValue } from './WorkoutDataEntry.ts';

test.each<[MeasurementValue | undefined, string, boolean]>([
  [5, 'REPS', true],
  ['5', 'REPS', true],
  ['8-12', 'REPS', true],
  ['abc', 'REPS', true],
  [0, 'REPS', false],
  ['0', 'REPS', false],
  [0, 'BODYWEIGHT_MINUS_ASSISTANCE', true],
  ['0', 'BODYWEIGHT_MINUS_ASSISTANCE', true],
  [-5, 'BODYWEIGHT_MINUS_ASSISTANCE', false],
  [0, 'BODYWEIGHT_PLUS_WEIGHT', true],
  [0, 'WEIGHT', false],
  ['  ', 'REPS', false],
  [null, 'REPS', false],
  [undefined, 'REPS', false],
  [Number.NaN, 'REPS', false],
  [Number.POSITIVE_INFINITY, 'REPS', false],
])('%j for %s counts as entered: %s', (value, code, isEntered) => {
  expect(hasMeaningfulMeasurementValue(value, code)).toBe(isEntered);
});

test.each([
  [{ WEIGHT: 60, REPS: 0 }, true],
  [{ REPS: '0', REST: 90 }, true],
  [{ REPS: 0, DURATION: 30 }, false],
  [{ REPS: null, DURATION: '' }, false],
  [{ WEIGHT: 0 }, false],
])('a set of %j is skipped: %s', (values, isSkipped) => {
  expect(isSkippedSet(setOf(values).setMeasurements)).toBe(isSkipped);
});

test('a cleared cell is stored as nothing, and a 0 as it was typed', () => {
  expect(toStoredMeasurementValue('')).toBeNull();
  expect(toStoredMeasurementValue(0)).toBe(0);
});
