import { expect, test } from 'vitest';
import { setOf, valuesOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { awaitsImport, fillSessionFromImport } from './fillSession.ts';

const planned = (count: number) => Array.from({ length: count }, () => setOf({ REPS: null }, { REPS: 8 }));
const imported: WorkoutDataEntry[] = [
  { exerciseCode: 'SQUAT', exerciseThumbnailUrl: 'squat.webp', exerciseData: planned(4) },
  { exerciseCode: 'ROW', exerciseNotes: 'Slowly', exerciseData: planned(2) },
];

test('what was done and typed while an import went on stays', () => {
  const done = { ...setOf({ REPS: 10 }), setCompleted: true };
  const [squat, row] = fillSessionFromImport(
    [
      {
        entryKey: 'a',
        exerciseCode: 'SQUAT',
        exerciseThumbnailPending: true,
        exerciseNotes: 'Knees out',
        exerciseData: [done, ...planned(2)],
      },
      { entryKey: 'b', workoutDataType: 'PendingSync' },
    ],
    imported,
  );
  expect(squat).toMatchObject({
    entryKey: 'a',
    exerciseThumbnailUrl: 'squat.webp',
    exerciseNotes: 'Knees out',
  });
  expect(squat?.exerciseData?.map((set) => [set.setNumber, set.setCompleted ?? false])).toEqual([
    [1, true],
    [2, false],
    [3, false],
    [4, false],
  ]);
  expect(valuesOf(squat?.exerciseData?.[0])).toEqual({ REPS: 10 });
  expect(row).toMatchObject({ entryKey: 'b', exerciseCode: 'ROW', exerciseNotes: 'Slowly' });
  expect([squat, row].some((entry) => entry && awaitsImport(entry))).toBe(false);
});

test('entries that wait for nothing stay the same', () => {
  const entries = [{ exerciseCode: 'SQUAT', exerciseData: planned(1) }];
  expect(fillSessionFromImport(entries, imported)).toBe(entries);
});
