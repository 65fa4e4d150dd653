/*
 * Follows personal records from single sets to the verdict on a new one. The first tests cover the
 * table of repetitions by weight and the reading of load and repetitions from a set. The next ones
 * build records from a session and merge records of several origins, and the last ones compare a
 * new set with such records.
 */
import { expect, test } from 'vitest';
import type { ExerciseSet, MeasurementValue } from '../measurements/WorkoutDataEntry.ts';
import { comparePersonalRecords, isSetScorePR } from './comparePersonalRecords.ts';
import { mergePersonalBestData, personalBestDataFromSets, readSetLoadAndReps } from './personalBests.ts';
import { addRepsAtWeight, bestRepsAtOrAbove, type RepsAtWeight } from './repsAtWeight.ts';

/**
 * Measurements keep the order in which the values are written, and the expected lists rely on it.
 */
const set = (values: Record<string, MeasurementValue>, more: Partial<ExerciseSet> = {}): ExerciseSet => ({
  setMeasurements: Object.entries(values).map(([measurementCode, measurementValue]) => ({
    measurementCode,
    measurementValue,
  })),
  ...more,
});

const toTable = (entries: [weight: number, reps: number][]) =>
  entries.reduce<RepsAtWeight[]>((table, [weight, reps]) => addRepsAtWeight(table, { weight, reps }), []);

// An entry stays only if no load at least as heavy has as many repetitions: 100 for 12 makes 80
// for 10 pointless, but not 80 for 15. Weights are rounded to two decimals and repetitions stop at
// 30.
test.each<[string, [number, number][], [number, number][]]>([
  ['beaten by a heavier load', [[100, 12], [80, 10]], [[100, 12]]], // prettier-ignore
  ['more with less', [[100, 12], [80, 15]], [[80, 15], [100, 12]]], // prettier-ignore
  ['beats several', [[80, 15], [100, 12], [100, 15]], [[100, 15]]], // prettier-ignore
  ['rounded and capped', [[102.456, 45]], [[102.46, 30]]],
  ['nonsense', [[0, 5], [50, 0.4], [Number.NaN, 3]], []], // prettier-ignore
])('repetitions at a weight: %s', (_name, entries, expected) => {
  expect(toTable(entries)).toEqual(expected.map(([weight, reps]) => ({ weight, reps })));
});

test('the most repetitions with a load count heavier ones too', () => {
  // 80.004 still counts as 80. 80.01 is already heavier, so only the 12 repetitions at 100 are
  // left, and above 100 there is nothing.
  const table = toTable([[80, 15], [100, 12]]); // prettier-ignore
  expect([80.004, 80.01, 100, 101].map((weight) => bestRepsAtOrAbove(table, weight))).toEqual([
    15,
    12,
    12,
    null,
  ]);
});

// WEIGHT wins as soon as it is present, even with a null value, so the fifth row has no load
// instead of falling back to 20. 0.4 repetitions round to 0, which is no set.
test.each<[Record<string, MeasurementValue>, unknown]>([
  [
    { BODYWEIGHT_PLUS_WEIGHT: 20, REPS: ' 7 ' },
    { weight: 20, reps: 7, weightCode: 'BODYWEIGHT_PLUS_WEIGHT' },
  ],
  [
    { BODYWEIGHT_PLUS_WEIGHT: 20, WEIGHT: 60, REPS: 5 },
    { weight: 60, reps: 5, weightCode: 'WEIGHT' },
  ],
  [{ BODYWEIGHT_PLUS_WEIGHT: 20, WEIGHT: null, REPS: 5 }, null],
  [{ WEIGHT: 60, REPS: '7x' }, null],
  [{ WEIGHT: 60, REPS: 0.4 }, null],
])('%o is read as %o', (values, expected) => {
  const read = readSetLoadAndReps(set(values));
  expect(read).toEqual(expected && { ...(expected as object), rpe: null });
});

test('the records of a session leave out warm-ups and what was not done', () => {
  // The first two sets say nothing about completion and still count; only an explicit false leaves
  // a set out.
  const records = personalBestDataFromSets(
    [
      set({ WEIGHT: 100, REPS: '5', REST: 90 }),
      set({ WEIGHT: 80, REPS: 12 }),
      set({ WEIGHT: 200, REPS: 5 }, { setCompleted: false }),
      set({ WEIGHT: 60, REPS: 20 }, { setType: 'warmup' }),
    ],
    '2026-01-02T10:00:00Z',
  );
  // Each record can come from a different set: the weight and the estimate from 100 for 5, the
  // repetitions and the best set from 80 for 12. REST is not scored and leaves no record.
  expect(records).toEqual({
    personalBestMeasurements: [
      { measurementCode: 'WEIGHT', personalBestValue: 100 },
      { measurementCode: 'REPS', personalBestValue: 12 },
    ],
    personalBestSet: [
      { measurementCode: 'WEIGHT', measurementValue: 80 },
      { measurementCode: 'REPS', measurementValue: 12 },
    ],
    estimatedOneRepMax: {
      value: 116.67,
      unit: 'KG',
      calculatedAt: '2026-01-02T10:00:00Z',
      sourceWeight: 100,
      sourceReps: 5,
      sourceRpe: 10,
      sourceRpeAssumed: true,
      sourceMeasurementCode: 'WEIGHT',
    },
    bestRepsAtWeight: [
      { weight: 80, reps: 12 },
      { weight: 100, reps: 5 },
    ],
  });
  // Neither set holds a value that can be a record, so the result is null and not an empty object.
  expect(personalBestDataFromSets([set({ REST: 60 }), set({ REPS: 0 })])).toBeNull();
});

test('merged records keep the first of equals, and better ones wherever they stand', () => {
  // The text '100' equals the local number 100, so the server's entry stays with its extra field,
  // but its value becomes a number.
  const server = {
    personalBestMeasurements: [
      { measurementCode: 'WEIGHT', personalBestValue: '100', since: 'May' },
      { measurementCode: 'ASSISTED_RESISTANCE_BAND', personalBestValue: 3 },
    ],
  };
  // With the band less is better, so 0 is a valid value and beats 3.
  const local = {
    personalBestMeasurements: [
      { measurementCode: 'WEIGHT', personalBestValue: 100 },
      { measurementCode: 'ASSISTED_RESISTANCE_BAND', personalBestValue: 0 },
    ],
  };
  expect(mergePersonalBestData(null, server, local)?.personalBestMeasurements).toEqual([
    { measurementCode: 'WEIGHT', personalBestValue: 100, since: 'May' },
    { measurementCode: 'ASSISTED_RESISTANCE_BAND', personalBestValue: 0 },
  ]);
  expect(mergePersonalBestData(undefined, {}, null)).toBeNull();
  expect(mergePersonalBestData({ bestRepsAtWeight: [{ weight: 50, reps: 5 }] })).toEqual({
    personalBestMeasurements: [],
    bestRepsAtWeight: [{ weight: 50, reps: 5 }],
  });
});

// In the row with 98 for 6, the weight is below the record of 100, but the best at 98 or more was
// 5 repetitions, so 6 is new. 40 for 11 gains nothing, because 80 was already lifted 12 times.
test.each<[string, Record<string, MeasurementValue>, string[], string[]]>([
  ['a heavier weight', { WEIGHT: 105, REPS: 3 }, ['value'], ['WEIGHT']],
  ['the same again', { WEIGHT: 100, REPS: 5 }, [], []],
  ['the same again in pounds', { WEIGHT: 100.02, REPS: 5 }, [], []],
  ['more with the same weight', { WEIGHT: 100, REPS: 6 }, ['repsAtWeight', 'e1rm'], ['REPS', 'WEIGHT']],
  ['many with a light weight', { WEIGHT: 40, REPS: 11 }, [], []],
  [
    'a better estimate between two records',
    { WEIGHT: 98, REPS: 6 },
    ['repsAtWeight', 'e1rm'],
    ['REPS', 'WEIGHT'],
  ],
  ['more without a load', { REPS: 13 }, ['reps'], ['REPS']],
])('%s', (_name, values, types, codes) => {
  const records = personalBestDataFromSets([set({ WEIGHT: 100, REPS: 5 }), set({ WEIGHT: 80, REPS: 12 })]);
  const result = comparePersonalRecords(set(values), records);
  expect(result).toMatchObject({ isPR: types.length > 0, prTypes: types, prMeasurements: codes });
  // Without earlier records there is nothing to beat, so a first set is no record.
  expect(comparePersonalRecords(set(values), null).isPR).toBe(false);
});

test('a set is the best one when its score is higher, not when it is equal', () => {
  const records = personalBestDataFromSets([set({ WEIGHT: 100, REPS: 10 })]);
  // 125 × 8 and 100 × 10 both make 1000, and a tie does not count.
  expect(isSetScorePR(set({ WEIGHT: 125, REPS: 8 }), records)).toBe(false);
  expect(isSetScorePR(set({ WEIGHT: 100.05, REPS: 10 }), records)).toBe(true);
  // These records hold no best set to compare with, so even a huge load gives false.
  expect(isSetScorePR(set({ WEIGHT: 500, REPS: 10 }), { personalBestMeasurements: [] })).toBe(false);
});
