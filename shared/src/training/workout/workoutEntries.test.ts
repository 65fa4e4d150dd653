import { expect, test } from 'vitest';
import { arrangeEntries, moveEntry, pairEntries, settleEntries, ungroupEntry } from './arrangeEntries.ts';
import { createWorkoutData, createWorkoutDataFromExercises } from './createWorkoutData.ts';
import { normalizeExerciseGroups } from './normalizeExerciseGroups.ts';
import { changeSet } from './sets/editSets.ts';
import { replaceExercise, takeBackReplacement } from './replaceExercise.ts';
import { setOf, valuesOf } from './testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getWorkoutEntryKey, nextExerciseGroupId, orderEntries, takeUpEntries } from './workoutEntries.ts';

const codes = (entries: WorkoutDataEntry[]) => entries.map((entry) => entry.exerciseCode);

function idSource() {
  let last = 0;
  return () => `id-${(last += 1)}`;
}

test('entries go by order; one without stands where it lies', () => {
  const entries = [
    { exerciseCode: 'C', exerciseOrder: 2 },
    { exerciseCode: 'B' },
    { exerciseCode: 'A', exerciseOrder: 0 },
    { exerciseCode: 'D', exerciseOrder: 2 },
  ];
  expect(codes(orderEntries(entries))).toEqual(['A', 'B', 'C', 'D']);
});

test('taking up a workout numbers and flags its sets and names its entries once', () => {
  const entries: WorkoutDataEntry[] = [
    { exerciseCode: 'A', exerciseData: [{}, { setCompleted: true }] },
    {
      exerciseCode: 'B',
      entryKey: 'kept',
      exerciseData: [{ setNumber: 1, setKey: '1', setCompleted: false }],
    },
    { exerciseCode: 'B', entryKey: 'kept' },
  ];
  const takenUp = takeUpEntries(entries, idSource());
  expect(takenUp[0]?.exerciseData).toEqual([
    { setNumber: 1, setKey: '1', setCompleted: false },
    { setNumber: 2, setKey: '2', setCompleted: true },
  ]);
  expect(takenUp.map(getWorkoutEntryKey)).toEqual(['id-1', 'kept', 'id-2']);
  expect(takenUp[1]).toBe(entries[1]);
  expect(takeUpEntries(takenUp, idSource())).toEqual(takenUp);
});

test('two devices that open the same workout name its entries and sets alike', () => {
  const entries = [
    { exerciseCode: 'A' },
    { exerciseCode: 'B' },
    { exerciseCode: 'A', exerciseData: [{}, {}] },
  ];
  const names = takeUpEntries(entries).map(getWorkoutEntryKey);
  expect(new Set(names).size).toBe(3);
  expect(takeUpEntries(entries)).toEqual(takeUpEntries(entries));
  expect(
    takeUpEntries([{ exerciseCode: 'A', entryKey: names[0] ?? '' }, ...entries]).map(getWorkoutEntryKey),
  ).toHaveLength(4);
});

test('the key of an entry that was not taken up never looks like a field of the keyboard', () => {
  expect(getWorkoutEntryKey({ exerciseCode: 'odd:set:1', exerciseOrder: 2 })).not.toContain(':set:');
});

test('picked exercises continue the orders of the workout, whether it counts from 0 or 1', () => {
  const exercises = [{ exerciseCode: 'A', exerciseMeasurements: ['REPS', 'REPS'] }, { exerciseCode: 'B' }];
  const orders = (current: WorkoutDataEntry[]) =>
    createWorkoutDataFromExercises(exercises, current).map((entry) => entry.exerciseOrder);
  expect(orders([])).toEqual([0, 1]);
  expect(orders([{ exerciseOrder: 1 }, { exerciseOrder: 3 }])).toEqual([4, 5]);
  const [set] = createWorkoutDataFromExercises(exercises, [])[0]?.exerciseData ?? [];
  expect(set).toMatchObject({ setNumber: 1, setCompleted: false });
  expect(valuesOf(set)).toEqual({ REPS: null });
});

test('a replaced exercise keeps its place, its key and the sets as far as they fit', () => {
  const entry: WorkoutDataEntry = {
    ...createWorkoutData({ exercise: { exerciseCode: 'SQUAT' }, exerciseOrder: 3, exerciseGroupId: 2 }),
    entryKey: 'key',
    exerciseData: [{ setNumber: 1, setCompleted: true, ...setOf({ WEIGHT: 100, REPS: 5, REST: 90 }) }],
  };
  const replaced = replaceExercise(entry, { exerciseCode: 'PUSH-UP', exerciseMeasurements: ['REPS'] });
  expect(replaced).toMatchObject({
    exerciseCode: 'PUSH-UP',
    exerciseOrder: 3,
    exerciseGroupId: 2,
    entryKey: 'key',
  });
  expect(replaced.exerciseData?.map(valuesOf)).toEqual([{ REPS: 5, REST: 90 }]);
  const planned = { ...entry, exerciseData: [setOf({}, { WEIGHT: 100, REPS: '5-8' })] };
  const raise = replaceExercise(planned, { exerciseCode: 'RAISE', exerciseMeasurements: ['WEIGHT', 'REPS'] });
  expect(raise.exerciseData?.[0]?.setMeasurements?.map((one) => one.measurementPlaceholder)).toEqual([
    null,
    '5-8',
  ]);
  const unmeasured = replaceExercise(entry, { exerciseCode: 'CUSTOM', exerciseMeasurements: null });
  expect(unmeasured.exerciseData?.map(valuesOf)).toEqual([{ WEIGHT: 100, REPS: 5, REST: 90 }]);
});

test('a swap that is taken back keeps the sets that were logged since', () => {
  const set = (...[logged, plan]: Parameters<typeof setOf>) => ({
    setCompleted: false,
    ...setOf(logged, plan),
  });
  const squat: WorkoutDataEntry = {
    ...createWorkoutData({ exercise: { exerciseCode: 'SQUAT' }, exerciseOrder: 0 }),
    exerciseData: [
      { setNumber: 1, ...set({ WEIGHT: 100, REPS: 5 }), setCompleted: true },
      { setNumber: 2, ...set({ WEIGHT: null, REPS: null }, { REPS: 5 }) },
      { setNumber: 3, ...set({ WEIGHT: null, REPS: null }, { REPS: 5 }) },
    ],
  };
  const logSwapped = (
    exerciseMeasurements: string[],
    logged: Parameters<typeof setOf>[0],
    setNumber: number,
  ) => {
    const swapped = replaceExercise(squat, { exerciseCode: 'OTHER', exerciseMeasurements });
    const now = changeSet(swapped, setNumber, (one) => ({ ...one, ...setOf(logged), setCompleted: true }));
    return takeBackReplacement(squat, swapped, { ...now, exerciseOrder: 4 });
  };
  const bench = logSwapped(['WEIGHT', 'REPS'], { WEIGHT: 60, REPS: 8 }, 2);
  expect(bench).toMatchObject({ exerciseCode: 'SQUAT', exerciseOrder: 4 });
  expect(bench.exerciseData?.map(valuesOf)).toEqual([
    { WEIGHT: 100, REPS: 5 },
    { WEIGHT: 60, REPS: 8 },
    { WEIGHT: null, REPS: null },
  ]);
  expect(bench.exerciseData?.[2]).toBe(squat.exerciseData?.[2]);

  const plank = logSwapped(['HOLD_DURATION'], { HOLD_DURATION: 60 }, 1);
  expect(plank.exerciseData?.map(valuesOf)[0]).toEqual({ WEIGHT: 100, REPS: 5 });
  expect(plank.exerciseData?.map(valuesOf)[3]).toEqual({ WEIGHT: null, REPS: null, HOLD_DURATION: 60 });
});

test('groups are made consistent, and what is consistent is left alone', () => {
  const circuit = {
    exerciseGroupId: 0,
    exerciseGroupType: 'CIRCUIT',
    exerciseGroupName: 'Finisher',
  } as const;
  const entries: WorkoutDataEntry[] = [
    circuit,
    { exerciseGroupId: 0 },
    { exerciseGroupId: 5, exerciseGroupType: 'SUPERSET' },
    { exerciseCode: 'A' },
  ];
  const normalized = normalizeExerciseGroups(entries);
  expect(normalized[1]).toEqual(circuit);
  expect(normalized[2]).toMatchObject({ exerciseGroupId: null, exerciseGroupType: null });
  expect([normalized[0], normalized[3]]).toEqual([entries[0], entries[3]]);
  expect(normalized[3]).toBe(entries[3]);
  expect(nextExerciseGroupId(entries)).toBe(6);
  expect(nextExerciseGroupId([])).toBe(1);
});

test('entries move, join and pair up without tearing a group apart', () => {
  const group = { exerciseGroupId: 1, exerciseGroupType: 'CIRCUIT' as const, exerciseGroupName: 'Core' };
  const entries = settleEntries([
    { entryKey: 'a' },
    { entryKey: 'b', ...group },
    { entryKey: 'c', ...group },
    { entryKey: 'd' },
  ]);
  const keys = (moved: WorkoutDataEntry[]) => moved.map(getWorkoutEntryKey).join('');
  expect(keys(moveEntry(entries, 'a', 'down'))).toBe('bcad');
  expect(keys(moveEntry(entries, 'b', 'down'))).toBe('acbd');
  expect(keys(moveEntry(entries, 'c', 'down'))).toBe('adbc');
  expect(moveEntry(entries, 'a', 'up')).toBe(entries);

  const joined = arrangeEntries(entries, ['d', 'b', 'a', 'c'], { entryKey: 'a', groupId: 1 });
  expect(keys(joined)).toBe('dbac');
  expect(joined[2]).toMatchObject({ ...group, exerciseOrder: 2 });
  const left = arrangeEntries(entries, ['a', 'b', 'c', 'd'], { entryKey: 'c', groupId: null });
  expect(left[2]?.exerciseGroupId).toBeNull();
  const three = joined.slice(1);
  expect(['b', 'a', 'c'].map((key) => keys(ungroupEntry(three, key)))).toEqual(['bac', 'bca', 'bac']);
  expect(ungroupEntry(three, 'a').map((entry) => entry.exerciseGroupId)).toEqual([1, 1, null]);
  const paired = pairEntries(entries, ['a', 'd']);
  expect(paired.map((entry) => entry.exerciseGroupId)).toEqual([2, 1, 1, 2]);
  expect(paired[0]?.exerciseGroupType).toBe('SUPERSET');
});
