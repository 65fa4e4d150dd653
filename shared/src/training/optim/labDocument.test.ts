/*
 * Checks that typed codes are split, upper-cased and made unique, and that one measurement is
 * enough to mark cardio.
 */
import { expect, test } from 'vitest';
import { isCardioExercise, parseCodes } from './labDocument.ts';

test('typed codes and signs of cardio are read whatever their form', () => {
  expect(parseCodes('bench_press,  squat squat,')).toEqual(['BENCH_PRESS', 'SQUAT']);
  expect(isCardioExercise({ exerciseMeasurements: ['avg_pace'] })).toBe(true);
  expect(isCardioExercise({ exerciseTypeCode: 'WEIGHT_AND_REPS', exerciseTags: null })).toBe(false);
});
