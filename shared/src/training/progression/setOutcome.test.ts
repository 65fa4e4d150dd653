import { expect, test } from 'vitest';
import type { MeasurementValue } from '../measurements/WorkoutDataEntry.ts';
import { setOutcome } from './setOutcome.ts';

const logged = (weight: number, reps: MeasurementValue, planned: MeasurementValue = '8-12') => ({
  setCompleted: true,
  setMeasurements: [
    { measurementCode: 'WEIGHT', measurementValue: weight, measurementPlaceholder: 60 },
    { measurementCode: 'REPS', measurementValue: reps, measurementPlaceholder: planned },
  ],
});

test.each([
  ['the top of the range', logged(60, 12), 'hit'],
  ['within the range', logged(60, '8'), 'in-range'],
  ['too few', logged(60, 7), 'below'],
  ['the top with less weight', logged(57.5, 12), 'in-range'],
  ['no range', logged(60, 12, 10), null],
  ['nothing logged', logged(60, null), null],
  ['not done yet', { ...logged(60, 12), setCompleted: false }, null],
])('%s', (_case, set, expected) => {
  expect(setOutcome(set)).toBe(expected);
});

test('a target of its own counts before the plan', () => {
  expect(setOutcome(logged(60, 10), { reps: 10 })).toBe('hit');
  expect(setOutcome(logged(60, 9), { reps: 10 })).toBe('below');
  expect(setOutcome(logged(60, 9), {})).toBeNull();
});
