import { expect, test } from 'vitest';
import { readWorkout } from './readWorkout.ts';

test('what is not of its type costs itself alone, and a sound record is not even copied', () => {
  const sound = {
    workoutId: 'w',
    workoutTitle: null,
    workoutLogStartedAt: '2026-01-01T10:00:00.000Z',
    workoutData: [
      { exerciseCode: 'SQUAT', exerciseData: [{ setMeasurements: [{ measurementCode: 'REPS' }] }] },
    ],
    fromNewerVersion: { any: 'thing' },
  };
  expect(readWorkout(sound)).toBe(sound);

  const measured = { measurementCode: 'REPS', measurementValue: 8 };
  const odd = {
    ...sound,
    workoutTitle: 7,
    workoutLogStartedAt: 'yesterday',
    workoutLogDuration: JSON.parse('1e999') as number,
    workoutSummary: [],
    workoutData: [
      null,
      'SQUAT',
      {
        exerciseCode: 5,
        exerciseName: 'Squat',
        exerciseNotes: {},
        exerciseGroupType: 'HEAP',
        exerciseData: [
          [],
          {
            setNumber: '1',
            setType: 'huge',
            setMeasurements: [{}, measured, { ...measured, measurementValue: [] }],
          },
        ],
      },
      { exerciseName: 'Plank', exerciseData: { 0: {} } },
    ],
  };
  const { workoutId, fromNewerVersion } = sound;
  expect(readWorkout(odd)).toEqual({
    workoutId,
    fromNewerVersion,
    workoutData: [
      { exerciseName: 'Squat', exerciseData: [{ setMeasurements: [measured, { measurementCode: 'REPS' }] }] },
      { exerciseName: 'Plank' },
    ],
  });
});
