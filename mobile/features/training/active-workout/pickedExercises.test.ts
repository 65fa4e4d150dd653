import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { takeBackChange } from '@corvanta/shared/src/training/workout/joining/takeBackChange';
import { setOf, valuesOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import { expect, test } from 'vitest';
import { applyPickedExercises, pickedSequence } from './pickedExercises';

const exercise = (exerciseCode: string) => ({ exerciseCode, exerciseMeasurements: ['WEIGHT', 'REPS'] });
const squat: WorkoutDataEntry = {
  entryKey: 'a',
  exerciseCode: 'SQUAT',
  exerciseOrder: 0,
  exerciseGroupId: 1,
  exerciseGroupType: 'CIRCUIT',
  exerciseData: [{ setNumber: 1, setCompleted: false, ...setOf({ WEIGHT: 100, REPS: 5, REST: 90 }) }],
};
let lastId = 0;
const createId = () => `id-${(lastId += 1)}`;
const codesOf = (entries: readonly WorkoutDataEntry[]) => entries.map((entry) => entry.exerciseCode);

test('picked exercises are added in order, as a group, or in the place of one', () => {
  const selectedExercises = [exercise('ROW'), { exerciseName: 'without a code' }, exercise('CURL')];
  const added = applyPickedExercises([squat], { selectedExercises }, createId, 'log');
  expect(codesOf(added)).toEqual(['SQUAT', 'ROW', 'CURL']);
  expect(new Set(added.map((entry) => entry.entryKey)).size).toBe(3);

  const grouped = applyPickedExercises(
    [squat],
    { selectedExercises, groupType: 'SUPERSET' },
    createId,
    'log',
  );
  expect(grouped.map((entry) => entry.exerciseGroupId)).toEqual([1, 2, 2]);

  const picked = { selectedExercises: [exercise('LUNGE')], replacingEntryKey: 'a' };
  const [replaced] = applyPickedExercises([squat], picked, createId, 'log');
  expect(replaced).toMatchObject({ exerciseCode: 'LUNGE', entryKey: 'a', exerciseGroupId: 1 });
  expect(valuesOf(replaced?.exerciseData?.[0])).toEqual({ WEIGHT: 100, REPS: 5, REST: 90 });
  expect(
    codesOf(applyPickedExercises([squat], { ...picked, replacingEntryKey: 'gone' }, createId, 'log')),
  ).toEqual(['SQUAT']);
});

const press = (...done: boolean[]): WorkoutDataEntry[] => [
  {
    entryKey: 'press',
    exerciseCode: 'LEG.PRESS',
    exerciseOrder: 0,
    exerciseNotes: 'Seat 4',
    exerciseData: done.map((setCompleted, index) => ({
      setNumber: index + 1,
      setKey: `set ${index}`,
      setCompleted,
      ...setOf(
        { WEIGHT: setCompleted ? 200 : null, REPS: setCompleted ? 8 : null, REST: null },
        { WEIGHT: 200 },
      ),
    })),
  },
  { entryKey: 'curl', exerciseCode: 'CURL', exerciseOrder: 1 },
];
const picked = { selectedExercises: [exercise('SQUAT')], replacingEntryKey: 'press' };
const say = (entries: readonly WorkoutDataEntry[]) =>
  entries
    .map(({ exerciseCode, exerciseOrder, exerciseData = [] }) => {
      const sets = exerciseData.map(({ setCompleted, setMeasurements = [] }) => {
        const weight = setMeasurements.find((one) => one.measurementCode === 'WEIGHT');
        return `${weight?.measurementValue ?? `(${weight?.measurementPlaceholder ?? ''})`}${setCompleted ? '!' : ''}`;
      });
      return [exerciseOrder, exerciseCode, ...sets].join(' ');
    })
    .join(' | ');

test.each([
  ['what is done stays', [true, true, false, false], 'log', '0 LEG.PRESS 200! 200! | 1 SQUAT () () | 2 CURL'],
  ['a wrong exercise is put right', [true, true], 'log', '0 SQUAT 200! 200! | 1 CURL'],
  ['nothing is done yet', [false, false], 'log', '0 SQUAT () () | 1 CURL'],
  ['a finished workout is corrected', [true, false], 'correction', '0 SQUAT 200! () | 1 CURL'],
] as const)('an exercise is swapped: %s', (_case, done, purpose, expected) => {
  const before = press(...done);
  const after = applyPickedExercises(before, picked, createId, purpose);
  expect(say(after)).toBe(expected);
  expect(say(takeBackChange(before, after, after))).toBe(say(before));
});

test('only added exercises tell what follows what', () => {
  const selectedExercises = [exercise('ROW'), exercise('CURL')];
  expect(pickedSequence([squat], { selectedExercises })).toEqual([
    ['SQUAT', 'ROW'],
    ['ROW', 'CURL'],
  ]);
  expect(pickedSequence([squat], { selectedExercises, groupType: 'SUPERSET' })).toEqual([]);
});
