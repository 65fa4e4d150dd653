/*
 * Takes amounts through the conversion to the stored form and back, and pins the number and text
 * shown for stored values that need special handling.
 */
import { expect, test } from 'vitest';
import { type FieldMeasure, toShownNumber, toShownText, toStoredNumber } from './fieldValue';

const measure = (measurementCode: string, more: Partial<FieldMeasure> = {}): FieldMeasure => ({
  measurementCode,
  measurementSystem: 'metric',
  ...more,
});

test.each([
  ['pounds as they stand on the plates', measure('WEIGHT', { measurementSystem: 'imperial' }), 225],
  ['a carry in metres', measure('DISTANCE', { preferredUnit: 'M' }), 40],
  ['reps left in place of effort', measure('RPE', { effortScale: 'RIR' }), 2],
])('%s come back from the record as they were typed', (_case, field, typed) => {
  const stored = toStoredNumber(field, typed);
  expect([toShownNumber(field, stored), toShownText(field, stored)]).toEqual([typed, String(typed)]);
});

// A range is no number, so it gives null but keeps its text. A zero weight keeps its number yet
// shows an empty field, because allowZero is left off.
test.each([
  ['8-10', 'REPS', null, '8-10'],
  [90, 'DURATION', 90, '1:30'],
  [3, 'RESISTANCE_BAND', 3, 'M'],
  [0, 'WEIGHT', 0, ''],
] as const)('a stored %s of %s', (stored, code, number, text) => {
  expect([toShownNumber(measure(code), stored), toShownText(measure(code), stored)]).toEqual([number, text]);
});

// Repetitions left are clamped too: 10 - 12 would be -2, so 0 is stored.
test('effort is never more than everything', () => {
  expect(toStoredNumber(measure('RPE'), 85)).toBe(10);
  expect(toStoredNumber(measure('RPE', { effortScale: 'RIR' }), 12)).toBe(0);
});
