import { setOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import type {
  ExerciseSet,
  MeasurementValue,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { expect, test } from 'vitest';
import { anchorAfterLog, tabletopExerciseIndex } from './chooseExercise';
import { restCountdown, upNextLines } from './glance';
import { lastLoggedSet, nextOpenSet } from './openSet';
import { repsStepper, storedWeight, weightStepper } from './steppers';

const done: ExerciseSet = { setCompleted: true };
const open: ExerciseSet = { setCompleted: false };
const entry = (exerciseData: ExerciseSet[], exerciseGroupId: number | null = null) => ({
  exerciseData,
  exerciseGroupId,
});

test.each([
  ['the preferred one', 1, 1],
  ['the next open one after a finished one', 2, 3],
  ['from the start, for an index past the end', 9, 1],
  ['from the start, for a negative index', -1, 1],
])('the exercise on show is %s', (_what, preferred, index) => {
  const entries = [entry([]), entry([done, open]), entry([done]), entry([open])];
  expect(tabletopExerciseIndex(entries, preferred)).toBe(index);
});

test('the search wraps, and finds nothing when all is done', () => {
  expect(tabletopExerciseIndex([entry([open]), entry([done])], 1)).toBe(0);
  expect(tabletopExerciseIndex([entry([done])], 0)).toBeNull();
  expect(tabletopExerciseIndex([], 0)).toBeNull();
});

test('a superset goes on with its next open exercise, and back to its first', () => {
  const entries = [entry([open], 4), entry([open]), entry([done], 4), entry([done, open], 4)];
  expect(anchorAfterLog(entries, 0)).toBe(3);
  expect(anchorAfterLog(entries, 3)).toBe(0);
  expect(anchorAfterLog(entries, 1)).toBe(1);
  expect(anchorAfterLog([entry([open], 4), entry([done], 4)], 0)).toBe(0);
});

test('the next set has its shown number, which warm-ups and drops lack', () => {
  const warmup: ExerciseSet = { setType: 'warmup' };
  const drop: ExerciseSet = { setType: 'dropset' };
  const sets = [warmup, open, drop, drop];
  const after = (count: number) =>
    nextOpenSet(sets.map((set, index) => (index < count ? { ...set, ...done } : set)));
  expect(after(0)).toMatchObject({ kind: 'warmup', number: null, total: 2 });
  expect(after(2)).toMatchObject({ index: 2, kind: 'set', number: 2 });
  expect(after(3)).toMatchObject({ kind: 'dropset', number: null });
  expect(after(4)).toBeNull();
  expect(lastLoggedSet([{ ...warmup, ...done }, open])).toBeNull();
});

const weighed = (value: MeasurementValue, planned: MeasurementValue = null) =>
  setOf({ WEIGHT: value }, { WEIGHT: planned });

test.each([
  ['the planned weight', weighed(null, 60), null, 'metric', { value: 60, step: 2.5, unit: 'kg' }],
  ['what is typed', weighed('62.5', 60), 1.25, 'metric', { value: 62.5, step: 1.25 }],
  ['what the smallest plates make', weighed(61.25), null, 'metric', { value: 61.25 }],
  ['nothing, for a range', weighed(null, '60-70'), 0, 'metric', { value: 0, step: 2.5 }],
  ['gym pounds', weighed(100), -1, 'imperial', { value: 220.5, step: 5, unit: 'lb' }],
  ['an increment too small to load', weighed(100), 0.01, 'metric', { step: 2.5 }],
] as const)('the weight steps from %s', (_what, set, increment, system, stepper) => {
  expect(weightStepper(set, increment, system)).toMatchObject(stepper);
});

test('a weight that was not stepped is stored as it was', () => {
  expect(weightStepper(setOf({ REPS: 5 }), null, 'metric')).toBeNull();
  const shown = weightStepper(weighed(100), null, 'imperial')?.value ?? 0;
  expect(weightStepper(weighed(storedWeight('WEIGHT', shown, 'imperial')), null, 'imperial')?.value).toBe(
    shown,
  );
});

test.each([
  [setOf({ REPS: 9.6 }), { value: 10, range: null }],
  [setOf({}, { REPS: '8 - 12' }), { value: 8, range: '8-12' }],
  [setOf({ REPS: null }), { value: 0, range: null }],
  [setOf({ WEIGHT: 20 }), null],
])('repetitions step from %j', (set, stepper) => {
  expect(repsStepper(set)).toEqual(stepper);
});

test.each([
  [setOf({ WEIGHT: 80, REST: 90 }, { REPS: '8-12' }), { primary: '80 kg', secondary: '× 8-12' }],
  [setOf({}, { DURATION: 90, RPE: 8 }), { primary: '1:30', secondary: null }],
  [setOf({ RPE: 8, REST: 90 }), null],
])('up next: %j', (set, lines) => {
  expect(upNextLines(set, 'metric')).toEqual(lines);
});

test.each([
  [1200, 60, { remaining: 2, progress: 2 / 60 }],
  [90_000, 60, { remaining: 90, progress: 1 }],
  [-1, 60, { remaining: 0, progress: 0 }],
  [5000, 0, { remaining: 5, progress: 0 }],
])('a rest that ends in %d ms, of %d s', (left, total, clock) => {
  expect(restCountdown(1_000_000 + left, total, 1_000_000)).toEqual(clock);
});
