/*
 * Checks what survives of a person's log when an edited exercise list takes the place of the
 * current one. Each test builds both lists from `entry` and `setOf`, merges them, and compares
 * exercise codes or the values that `values` draws from the sets.
 */
import { expect, test } from 'vitest';
import { mergeAiEditedExercises } from './mergeAiEditedExercises.ts';
import { setOf, valuesOf } from '../testing/setOf.ts';
import type { ExerciseSet } from '../../measurements/WorkoutDataEntry.ts';

const entry = (exerciseCode: string, ...exerciseData: ExerciseSet[]) => ({ exerciseCode, exerciseData });
const values = (entries: ReturnType<typeof mergeAiEditedExercises>) =>
  entries.map(({ exerciseData = [] }) => exerciseData.map(valuesOf));

test('what was logged comes along to the sets that both have, and the plan is the new one', () => {
  // With number 2 it meets the second edited set. The zero counts as entered, and HEART_RATE,
  // which the plan lacks, comes along too.
  const logged = setOf({ WEIGHT: 60, REPS: 0, HEART_RATE: 140 }, {}, { setCompleted: false, setNumber: 2 });
  const [merged] = mergeAiEditedExercises(
    [entry('squat', setOf({}), logged)],
    [entry('SQUAT', setOf({}, { REPS: 5 }), setOf({}, { WEIGHT: 70, REPS: 5 }, { setCompleted: true }))],
  );
  // The own false wins over the edited true, because `??` falls back only on null or undefined.
  expect(merged?.exerciseData?.[1]).toMatchObject({ setCompleted: false });
  expect(values(merged ? [merged] : [])).toEqual([
    [{ REPS: null }, { WEIGHT: 60, REPS: 0, HEART_RATE: 140 }],
  ]);
  expect(merged?.exerciseData?.[1]?.setMeasurements?.[0]?.measurementPlaceholder).toBe(70);
});

test('done sets stay, whatever the changed list leaves out', () => {
  const done = (reps: number, setKey: string) => setOf({ REPS: reps }, {}, { setKey, setCompleted: true });
  const open = (setKey: string) => setOf({}, { REPS: 5 }, { setKey, setCompleted: false });
  const current = [
    { ...entry('PRESS', open('1'), done(8, '2'), open('3')), entryKey: 'press' },
    { ...entry('ROW', done(9, '1'), done(9, '2')), entryKey: 'row' },
    { ...entry('CURL', done(7, '1')), entryKey: 'curl' },
  ];
  const edited = [
    { ...entry('SQUAT', open('1')), entryKey: 'press' }, // a set was logged while the answer was on its way
    entry('ROW', done(9, '2')),
    { ...entry('HAMMER.CURL', done(7, '1')), entryKey: 'curl' }, // it was the wrong exercise
  ];
  const merged = mergeAiEditedExercises(current, edited);
  // PRESS meets nothing by code, so it returns at its old index 0 with just its done set. CURL
  // doesn't return: the edited entry with its key has set 1 done as well, and that replaces the
  // old set 1.
  expect(merged.map(({ exerciseCode }) => exerciseCode)).toEqual(['PRESS', 'SQUAT', 'ROW', 'HAMMER.CURL']);
  expect(values(merged)).toEqual([
    [{ REPS: 8 }],
    [{ REPS: null }],
    [{ REPS: 9 }, { REPS: 9 }],
    [{ REPS: 7 }],
  ]);
});

test('an exercise that comes twice meets its own, and one that is gone takes its values along', () => {
  const current = [
    entry('A', setOf({ REPS: 1 })),
    entry('B', setOf({ REPS: 2 })),
    entry('A', setOf({ REPS: 3 })),
  ];
  const plan = setOf({}, { REPS: 9 });
  // The two A entries of `current` are used up in order, so the third plan stays empty. ' B' keeps
  // its space and doesn't meet 'B', whose open set is then dropped with its 2.
  const edited = [entry('A', plan), entry('A', plan), entry('A', plan), entry(' B', plan)];
  expect(values(mergeAiEditedExercises(current, edited))).toEqual([
    [{ REPS: 1 }],
    [{ REPS: 3 }],
    [{ REPS: null }],
    [{ REPS: null }],
  ]);
});
