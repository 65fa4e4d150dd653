import { expect, test } from 'vitest';
import { findFirstToTick, findMissingWork, isWeightMissing } from './missingWork.ts';
import type { ExerciseSet, SetMeasurement } from '../../measurements/WorkoutDataEntry.ts';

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

const bar = (more: Partial<SetMeasurement> = {}) => ({
  setMeasurements: [{ measurementCode: 'WEIGHT', ...more }],
});

test.each<[string, ExerciseSet[], boolean]>([
  ['is neither typed nor planned', [bar()], true],
  ['is planned', [bar({ measurementPlaceholder: 60 })], false],
  ['was none', [bar({ measurementValue: 0 })], false],
  ['is that of the first set', [bar({ measurementValue: 60 }), bar(), bar()], false],
  ['is known of a warm-up alone', [{ ...bar({ measurementValue: 20 }), setType: 'warmup' }, bar()], true],
  ['is that of a skipped set', [{ setMeasurements: [weight, reps({ measurementValue: 0 })] }, bar()], true],
  ['adds to the body', [{ setMeasurements: [{ measurementCode: 'BODYWEIGHT_PLUS_WEIGHT' }] }], false],
])('a weight that %s', (_case, sets, expected) => {
  expect(isWeightMissing(sets, sets.length)).toBe(expected);
});

test('of sets that are ticked together the first open one of their kind is asked about', () => {
  const sets: ExerciseSet[] = [
    { setNumber: 1, setType: 'warmup' },
    { setNumber: 2, setCompleted: true },
    { setNumber: 3 },
    { setNumber: 4, setType: 'normal' },
  ];
  expect([1, 3, 4].map((number) => findFirstToTick(sets, number)?.setNumber)).toEqual([1, 3, 3]);
});
