/*
 * Tests the path from a group of exercises to timed steps, through the session's remaining time
 * and next step, and back to the results written into the sets. Sets come from a helper that takes
 * logged values first and planned values second. One list of three equal steps serves the tests of
 * position and time.
 */
import { expect, test } from 'vitest';
import { setOf, valuesOf } from '../workout/testing/setOf.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { saveIntervalMeasurementToExercise, setIntervalRepsOnExercise } from './intervalResults.ts';
import {
  findNextOpenIntervalStepIndex,
  getIntervalSessionRemainingSeconds,
  type IntervalSessionPosition,
} from './intervalSession.ts';
import { getSetDurationSeconds } from './intervalSets.ts';
import { buildIntervalWorkoutSteps, type IntervalOrderMode } from './intervalSteps.ts';

const timed = (DURATION = 60, REST = 15) => setOf({}, { DURATION, REST });
const exercise = (exerciseCode: string, ...exerciseData: ExerciseSet[]) => ({
  entryKey: exerciseCode,
  exercise: { exerciseCode, exerciseData },
});

// A's second set has no time and yields no step, yet it keeps its number, so the next id is A:3
// and not A:2.
test.each<[IntervalOrderMode, string[]]>([
  ['superset', ['A:1:DURATION', 'B:1:DURATION', 'A:3:DURATION']],
  ['circuit', ['A:1:DURATION', 'A:3:DURATION', 'B:1:DURATION']],
])('in %s order sets without a time are passed over', (mode, ids) => {
  const group = [exercise('A', timed(), setOf({ REPS: 8 }), timed()), exercise('B', timed())];
  expect(buildIntervalWorkoutSteps(group, mode).map((step) => step.id)).toEqual(ids);
});

test.each([
  [setOf({ DURATION: 60 }, { DURATION: '45' }), 45],
  [setOf({ DURATION: '40.4' }, { DURATION: 0 }), 40],
  [setOf({ DURATION: null }), 30],
])('a set is done for its planned time: %j', (set, seconds) => {
  expect(getSetDurationSeconds(set)).toBe(seconds);
});

/**
 * Three steps of 60 seconds with 15 of rest last 3 * 60 + 2 * 15 = 210 seconds, as the final rest
 * is left off.
 */
const steps = buildIntervalWorkoutSteps([exercise('A', timed(), timed(), timed())], 'circuit');
const start: IntervalSessionPosition = {
  phase: 'countdown',
  currentIndex: 0,
  pendingNextIndex: null,
  completedStepIds: new Set(),
  phaseElapsedSeconds: 2,
};

// With 2 seconds elapsed, the countdown of 5 has 3 left and the rest of 15 has 13. The two steps
// after the first take 60 + 15 + 60 = 135. In the last work no other step is open, so its own rest
// is not added.
test.each<[string, Partial<IntervalSessionPosition>, number]>([
  ['the countdown', {}, 3 + 210],
  ['the first work', { phase: 'exercise', phaseElapsedSeconds: 10 }, 50 + 15 + 135],
  ['a rest', { phase: 'rest', pendingNextIndex: 1, completedStepIds: new Set(['A:1:DURATION']) }, 13 + 135],
  [
    'the last work, whose rest is never taken',
    { phase: 'exercise', currentIndex: 2, completedStepIds: new Set(['A:1:DURATION', 'A:2:DURATION']) },
    58,
  ],
])('the time left in %s', (_phase, position, seconds) => {
  expect(getIntervalSessionRemainingSeconds(steps, { ...start, ...position })).toBe(seconds);
});

test('after the last step comes one that was left out', () => {
  const done = new Set(['A:1:DURATION', 'A:3:DURATION']);
  // The search starts past the end of the list and wraps to the front, where A:1 is done and A:2,
  // at index 1, is open.
  expect(findNextOpenIntervalStepIndex(steps, 2, done)).toBe(1);
  expect(findNextOpenIntervalStepIndex(steps, 2, new Set([...done, 'A:2:DURATION']))).toBe(-1);
});

const savedValues = (entry: WorkoutDataEntry) => entry.exerciseData?.map(valuesOf);

test('a finished step logs its seconds and what a tick would, also in a set without a number', () => {
  const planned = setOf({}, { DURATION: 60, REPS: '8-12', RPE: 8, WEIGHT: 20 });
  // Both places hold the same object without a set number, so set 2 is found by position, and the
  // untouched first set shows that nothing is changed in place.
  const entry = { exerciseData: [planned, planned] };
  const result = { setNumber: 2, measurementCode: 'DURATION', elapsedSeconds: 48 };
  const saved = saveIntervalMeasurementToExercise(entry, result);
  expect(savedValues(saved)).toEqual([
    { DURATION: null, REPS: null, RPE: null, WEIGHT: null },
    { DURATION: 48, REPS: 8, RPE: null, WEIGHT: 20 },
  ]);
  expect(saved.exerciseData?.map((set) => set.setCompleted ?? false)).toEqual([false, true]);
});

test('counted repetitions bring their column and take it along, unless they are planned', () => {
  const counted = setIntervalRepsOnExercise({ exerciseData: [timed(), timed()] }, 2, '12');
  expect(savedValues(counted)?.map((values) => values['REPS'])).toEqual([null, 12]);
  // The empty text clears the only count and no repetitions are planned, so both sets lose the
  // column.
  const cleared = setIntervalRepsOnExercise(counted, 2, '');
  expect(savedValues(cleared)).toEqual([timed(), timed()].map(valuesOf));

  // Clearing the logged 9 keeps the column here, because the plan of 10 still counts as use.
  const planned = { exerciseData: [setOf({ REPS: 9 }, { REPS: 10 }), setOf({}, { REPS: 10 })] };
  const kept = setIntervalRepsOnExercise(planned, 1, null).exerciseData;
  expect(kept?.map((set) => set.setMeasurements?.[0]?.measurementPlaceholder)).toEqual([10, 10]);
});
