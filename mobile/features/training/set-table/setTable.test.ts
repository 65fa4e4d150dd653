import { expect, test } from 'vitest';
import { isPushupExercise } from './card/isPushupExercise';
import { pickExerciseCode } from './menu/pickExerciseCode';
import { setCellPlaceholder } from './row/setCellPlaceholder';

test.each([
  [{ code: 'REPS', placeholder: '8-10' }, '8-10'],
  [{ code: 'REPS', placeholder: 0, effortFallback: 8 }, null],
  [{ code: 'WEIGHT', placeholder: 84.8, isDone: true }, null],
  [{ code: 'BODYWEIGHT_PLUS_WEIGHT', placeholder: 0 }, 0],
  [{ code: 'RPE', placeholder: 0, effortFallback: 8 }, 8],
  [{ code: 'RPE', placeholder: '' }, null],
  [{ code: 'HEART_RATE', placeholder: 140 }, 140],
  [{ code: 'HEART_RATE', placeholder: 140, hideHeartRatePlaceholder: true }, null],
])('an empty cell of %o shows %o', (plan, expected) => {
  expect(setCellPlaceholder(plan)).toBe(expected);
});

test('push-ups are known by code and by name', () => {
  const matches = ['PUSH_UP', 'Push-Ups', 'pushups', 'Decline Push Up'];
  const others = ['Push Press', 'pushed up', 'push  up', 'PUSHUPPER', undefined];
  expect(matches.every((text) => isPushupExercise(undefined, text))).toBe(true);
  expect(others.some((text) => isPushupExercise(text))).toBe(false);
});

test('an exercise is looked up by its whole name, else by the best match that has a code', () => {
  const found = [
    { exerciseName: 'Squat' },
    { exerciseName: 'Front Squat', exerciseCode: 'FRONT' },
    { exerciseName: ' SQUAT ', exerciseCode: 'SQUAT' },
  ];
  expect(['squat', 'Zercher Squat'].map((name) => pickExerciseCode(found, name))).toEqual(['SQUAT', 'FRONT']);
  expect(pickExerciseCode([{ exerciseName: 'Squat' }], 'squat')).toBeUndefined();
});
