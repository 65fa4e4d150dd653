import { expect, test } from 'vitest';
import { findMissingWork } from './missingWork.ts';
import type { SetMeasurement } from './Workout.ts';

const weight: SetMeasurement = { measurementCode: 'WEIGHT', measurementValue: 100 };
const reps = (more: Partial<SetMeasurement> = {}): SetMeasurement => ({ measurementCode: 'REPS', ...more });

test.each<[string, SetMeasurement[], string | null]>([
  ['nothing says how often', [weight, reps()], 'REPS'],
  ['repetitions were typed', [weight, reps({ measurementValue: 5 })], null],
  ['none at all were done', [weight, reps({ measurementValue: 0 })], null],
  ['a range is planned', [weight, reps({ measurementPlaceholder: '8-12' })], null],
  ['time counts as well', [reps(), { measurementCode: 'DURATION', measurementValue: 30 }], null],
  ['only a load is logged', [weight], null],
])('%s', (_case, measurements, expected) => {
  expect(findMissingWork(measurements)).toBe(expected);
});
