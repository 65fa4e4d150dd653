import { expect, test } from 'vitest';
import {
  getReplacementMeasurementCodes,
  getWorkoutMeasurementSchema,
  remapSetsToNewMeasurements,
} from './measurementSchema.ts';
import {
  getWorkoutMeasurementDisableFallback,
  getWorkoutMeasurementToggleState,
  toggleWorkoutInterval,
  toggleWorkoutMeasurement,
} from './measurementToggles.ts';
import { setOf, valuesOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from './WorkoutDataEntry.ts';

const entryOf = (...codes: string[]): WorkoutDataEntry => ({
  measurementTemplate: codes.map((measurementCode) => ({ measurementCode })),
  exerciseData: [setOf(Object.fromEntries(codes.map((code) => [code, 5])))],
});

const template = (entry: WorkoutDataEntry) => entry.measurementTemplate?.map((one) => one.measurementCode);
const values = (entry: WorkoutDataEntry) => entry.exerciseData?.map(valuesOf);

test('the columns are those of the template and then of the sets, each once', () => {
  const entry: WorkoutDataEntry = {
    measurementTemplate: [{ measurementCode: 'reps ' }, { measurementCode: 'WEIGHT', preferredUnit: 'LB' }],
    exerciseData: [
      { setMeasurements: [{ measurementCode: 'REPS', preferredUnit: 'REP' }, { measurementCode: 'RPE' }] },
    ],
  };
  const schema = getWorkoutMeasurementSchema(entry);
  expect(schema.map((one) => [one.measurementCode, one.preferredUnit])).toEqual([
    ['reps ', 'REP'],
    ['WEIGHT', 'LB'],
    ['RPE', null],
  ]);
});

test('the menu offers what can be turned on and off', () => {
  expect(getWorkoutMeasurementToggleState(entryOf('REPS'))).toMatchObject({
    showIntervalToggle: true,
    isIntervalEnabled: false,
    canTurnOffRpe: true,
  });
  expect(getWorkoutMeasurementToggleState(entryOf('DURATION'))).toMatchObject({
    showIntervalToggle: false,
    isIntervalEnabled: true,
    showRepsSubToggle: true,
    canTurnOffInterval: false,
  });
});

test('the interval column comes last, with 30 seconds in each set, and goes again', () => {
  const entry = entryOf('WEIGHT', 'REPS');
  const timed = toggleWorkoutInterval(entry);
  expect(template(timed)).toEqual(['WEIGHT', 'REPS', 'DURATION']);
  expect(values(timed)).toEqual([{ WEIGHT: 5, REPS: 5, DURATION: 30 }]);
  const untimed = toggleWorkoutInterval(timed);
  expect([template(untimed), values(untimed)]).toEqual([['WEIGHT', 'REPS'], [{ WEIGHT: 5, REPS: 5 }]]);
  const bare: WorkoutDataEntry = { measurementTemplate: [] };
  expect(toggleWorkoutInterval(bare)).toBe(bare);
});

test.each([
  ['rest before the effort', entryOf('WEIGHT', 'RPE'), 'REST', ['WEIGHT', 'REST', 'RPE'], 90],
  ['repetitions first', entryOf('WEIGHT'), 'REPS', ['REPS', 'WEIGHT'], null],
  ['effort last', entryOf('REPS'), 'RPE', ['REPS', 'RPE'], null],
  ['time last', entryOf('REPS', 'RPE'), 'DURATION', ['REPS', 'RPE', 'DURATION'], 30],
])('turning on: %s', (_name, entry, code, columns, value) => {
  const toggled = toggleWorkoutMeasurement(entry, code);
  expect(template(toggled)).toEqual(columns);
  expect(values(toggled)?.[0]?.[code]).toBe(value);
});

test('turning off leaves a column to log with', () => {
  const reps = toggleWorkoutMeasurement(entryOf('REPS', 'REST'), 'REPS');
  expect([template(reps), values(reps)]).toEqual([['REST', 'DURATION'], [{ REST: 5, DURATION: 30 }]]);
  const time = entryOf('DURATION');
  expect(toggleWorkoutMeasurement(time, 'DURATION')).toBe(time);
  expect(template(toggleWorkoutMeasurement(entryOf('WEIGHT', 'REPS'), 'REPS'))).toEqual(['WEIGHT']);
  const pulse = entryOf('HEART_RATE', 'REST');
  expect(toggleWorkoutMeasurement(pulse, 'HEART_RATE')).toBe(pulse);
  expect(getWorkoutMeasurementToggleState(pulse).canTurnOffHeartRate).toBe(false);
});

test('a column that is turned on again has its place and its values back', () => {
  const entry = entryOf('WEIGHT', 'REPS', 'RPE');
  const back = ['REPS', 'RPE', 'REPS', 'RPE'].reduce(toggleWorkoutMeasurement, entry);
  expect(template(back)).toEqual(['WEIGHT', 'REPS', 'RPE']);
  expect(values(back)).toEqual([{ WEIGHT: 5, REPS: 5, RPE: 5 }]);
  expect(JSON.stringify(toggleWorkoutMeasurement(entry, 'REPS'))).not.toContain('REPS');
});

test.each([
  [{ REPS: 5, REST: 90 }, 'REPS', 'DURATION'],
  [{ REPS: 5, WEIGHT: 90 }, 'REPS', null],
  [{ WEIGHT: 90 }, 'WEIGHT', null],
])('sets of %j without %s are measured in %s', (set, code, fallback) => {
  expect(getWorkoutMeasurementDisableFallback([setOf(set)], code)).toBe(fallback);
});

test('sets carried over to other columns are open again where a value is missing', () => {
  const sets = [setOf({ WEIGHT: 100, REPS: 5 }, { REPS: 8 }, { setNumber: 1, setCompleted: true })];
  const [timed] = remapSetsToNewMeasurements(sets, ['REPS', 'DURATION']);
  expect(timed).toMatchObject({ setNumber: 1, setCompleted: false });
  expect(valuesOf(timed)).toEqual({ REPS: 5, DURATION: null });
  expect(remapSetsToNewMeasurements(sets, ['REPS'])[0]?.setCompleted).toBe(true);
  expect(remapSetsToNewMeasurements(sets, [])).toBe(sets);
  expect(getReplacementMeasurementCodes([setOf({ REST: 90 })], ['REPS', 'REPS'])).toEqual(['REPS', 'REST']);
});
