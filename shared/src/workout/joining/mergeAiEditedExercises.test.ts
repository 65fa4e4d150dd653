import { expect, test } from 'vitest';
import { mergeAiEditedExercises } from './mergeAiEditedExercises.ts';
import { setOf, valuesOf } from '../testing/setOf.ts';
import type { ExerciseSet } from '../../measurements/WorkoutDataEntry.ts';

const entry = (exerciseCode: string, ...exerciseData: ExerciseSet[]) => ({ exerciseCode, exerciseData });
const values = (entries: ReturnType<typeof mergeAiEditedExercises>) =>
  entries.map(({ exerciseData = [] }) => exerciseData.map(valuesOf));

test('what was logged comes along to the sets that both have, and the plan is the new one', () => {
  const logged = setOf({ WEIGHT: 60, REPS: 0, HEART_RATE: 140 }, {}, { setCompleted: false, setNumber: 2 });
  const [merged] = mergeAiEditedExercises(
    [entry('squat', setOf({}), logged)],
    [entry('SQUAT', setOf({}, { REPS: 5 }), setOf({}, { WEIGHT: 70, REPS: 5 }, { setCompleted: true }))],
  );
  expect(merged?.exerciseData?.[1]).toMatchObject({ setCompleted: false });
  expect(values(merged ? [merged] : [])).toEqual([
    [{ REPS: null }, { WEIGHT: 60, REPS: 0, HEART_RATE: 140 }],
  ]);
  expect(merged?.exerciseData?.[1]?.setMeasurements?.[0]?.measurementPlaceholder).toBe(70);
});

test('an exercise that comes twice meets its own, and one that is gone takes its values along', () => {
  const current = [
    entry('A', setOf({ REPS: 1 })),
    entry('B', setOf({ REPS: 2 })),
    entry('A', setOf({ REPS: 3 })),
  ];
  const plan = setOf({}, { REPS: 9 });
  const edited = [entry('A', plan), entry('A', plan), entry('A', plan), entry(' B', plan)];
  expect(values(mergeAiEditedExercises(current, edited))).toEqual([
    [{ REPS: 1 }],
    [{ REPS: 3 }],
    [{ REPS: null }],
    [{ REPS: null }],
  ]);
});
