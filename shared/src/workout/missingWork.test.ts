import { expect, test } from 'vitest';
import { findMissingWork, isWeightMissing } from './missingWork.ts';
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

test.each<[string, SetMeasurement[], boolean]>([
  ['is neither typed nor planned', [{ measurementCode: 'WEIGHT' }, reps()], true],
  ['is planned', [{ measurementCode: 'WEIGHT', measurementPlaceholder: 60 }], false],
  ['was none', [{ measurementCode: 'WEIGHT', measurementValue: 0 }], false],
  ['adds to the body', [{ measurementCode: 'BODYWEIGHT_PLUS_WEIGHT' }, reps()], false],
])('a weight that %s', (_case, measurements, expected) => {
  expect(isWeightMissing(measurements)).toBe(expected);
});
