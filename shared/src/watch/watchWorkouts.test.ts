import { expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import type { MeasurementValue, WorkoutDataEntry } from '../training/measurements/WorkoutDataEntry.ts';
import type { Workout } from '../training/workout/Workout.ts';
import { buildWatchRoutine, buildWatchWorkoutState } from './buildWatchWorkoutState.ts';

const plan = (planned: Record<string, MeasurementValue>, setCompleted = false) => ({
  setCompleted,
  setMeasurements: Object.entries(planned).map(([measurementCode, measurementPlaceholder]) => ({
    measurementCode,
    measurementPlaceholder,
  })),
});
const build = (workoutData: WorkoutDataEntry[], more: Partial<Workout> = {}) =>
  buildWatchWorkoutState({ workoutId: 'w', workoutData, ...more }, { t: inEnglish });

const NOTE: WorkoutDataEntry = { workoutDataType: 'Callout', exerciseData: [{}] };
const TIMER = { workoutLogTimerStartedAt: '2026-01-01T10:00:00Z' };
const ENDED = { workoutLogEndedAt: '2026-01-01T11:00:00Z' };

test.for([
  ['runs', TIMER, ['inProgress', true, 1, 2]],
  ['never started', {}, ['paused', false, 1, 2]],
  ['is over, also with open sets', { ...TIMER, ...ENDED }, ['completed', false, null, null]],
] as const)('the watch stands at the first open set: the workout %s', ([, more, expected]) => {
  const squat = { exerciseData: [plan({ REPS: 5, REST: 90 }, true), plan({ REPS: 5 })] };
  const state = build([NOTE, squat], more);
  expect([
    state?.status,
    state?.isRunning,
    state?.currentExercisePayloadIndex,
    state?.currentSetNumber,
  ]).toEqual(expected);
  expect(state?.exercises).toMatchObject([{ payloadIndex: 1, name: 'Exercise', measurementCodes: ['REPS'] }]);
});

test.for([
  [{ WEIGHT: '60 - 70', REPS: '8-12' }, '60 kg × 8-12'],
  [{ REPS: 12 }, '12 reps'],
  [{ HOLD_DURATION: 45 }, '45s'],
  [{ WEIGHT: 60 }, null],
] as const)('%o is planned as %s', ([planned, summary]) => {
  const routine = buildWatchRoutine(
    { workoutId: 'w', workoutData: [{ exerciseData: [plan(planned)] }] },
    inEnglish,
  );
  expect(routine).toMatchObject({ subtitle: '1 exercise', exercises: [{ targetSummary: summary }] });
});

test('without an exercise there is nothing to show or to start', () => {
  expect(build([NOTE])).toBeNull();
  expect(buildWatchRoutine({ workoutId: 'w', workoutData: [NOTE] }, inEnglish)).toBeNull();
});
