/*
 * Checks what is sent to create an exercise and what people are told when that fails. Parts left
 * empty must be absent from the request, not sent as null or as empty lists.
 */
import { expect, test } from 'vitest';
import { describeCreationFailure, toCreateRequest } from './exerciseForm';

/**
 * The spaces around the name are there to be trimmed.
 */
const named = { name: '  Sled Row ', exerciseTypeCode: null, muscles: [], equipmentCodes: [] };

test('the request names only what was chosen', () => {
  const exerciseTranslations = [{ localeCode: 'en-US', exerciseName: 'Sled Row', isPrimary: true }];
  expect(toCreateRequest(named)).toEqual({ publishStatusCode: 'UNREVIEWED', exerciseTranslations });
  expect(
    toCreateRequest({
      ...named,
      exerciseTypeCode: 'REPS_ONLY',
      muscles: [{ muscleCode: 'BACK' }],
      equipmentCodes: ['SLED', 'TOWEL'],
    }),
  ).toEqual({
    exerciseTypeCode: 'REPS_ONLY',
    publishStatusCode: 'UNREVIEWED',
    exerciseTranslations,
    exerciseMuscles: [{ muscleCode: 'BACK' }],
    exerciseEquipment: { required: [['SLED', 'TOWEL']] },
  });
});

// A taken name is recognised by the number 409 or by the word "Conflict". A failure that brings no
// message gets the general one.
test.each([
  [{ status: 409, error: { message: 'Taken.' } }, 'That name is taken', 'Taken.'],
  [{ status: 'Conflict' }, 'That name is taken', 'Something went wrong. Please try again.'],
  [{ status: 500, error: { message: 'Sorry.' } }, "Couldn't create exercise", 'Sorry.'],
])('%j is told as "%s"', (failure, title, description) => {
  expect(describeCreationFailure(failure)).toEqual({ title: { source: title }, description });
});
