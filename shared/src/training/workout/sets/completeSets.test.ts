import { expect, test } from 'vitest';
import { completeSets, reopenSets } from './completeSets.ts';
import { setOf, valuesOf } from '../testing/setOf.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';

const entryOf = (...sets: ExerciseSet[]): WorkoutDataEntry => ({
  exerciseCode: 'SQUAT',
  entryKey: 'key',
  collabId: 'partner',
  exerciseData: sets.map((set, index) => ({ setNumber: index + 1, setCompleted: false, ...set })),
});

const valuesIn = (entry: WorkoutDataEntry) => entry.exerciseData?.map(valuesOf);
const doneIn = (entry: WorkoutDataEntry) => entry.exerciseData?.map((set) => set.setCompleted);

const planned = { WEIGHT: 100, REPS: '8-12', RPE: 8, REST: 90 };
const empty = { WEIGHT: null, REPS: null, RPE: null, REST: null };

test('ticking a set completes the open ones above it with their planned values, but assumes no effort', () => {
  const entry = entryOf(setOf({}, planned), setOf({}, planned), setOf({}, planned));
  const completed = completeSets(entry, { upTo: 2 });
  expect(doneIn(completed)).toEqual([true, true, false]);
  const filled = { WEIGHT: 100, REPS: 8, RPE: null, REST: 90 };
  expect(valuesIn(completed)).toEqual([filled, filled, empty]);
  expect(completed).toMatchObject({ entryKey: 'key', collabId: 'partner' });
  expect(doneIn(entry)).toEqual([false, false, false]);
});

test('un-ticking clears what was filled in, the low end of a range too, and keeps what was typed', () => {
  const entry = entryOf(setOf({}, planned), setOf({ WEIGHT: 102.5, RPE: 8 }, planned), setOf({}, planned));
  const reopened = reopenSets(completeSets(entry, { upTo: 'all' }), 2);
  expect(doneIn(reopened)).toEqual([true, false, false]);
  expect(valuesIn(reopened)?.slice(1)).toEqual([{ ...empty, WEIGHT: 102.5, RPE: 8 }, empty]);
  expect(reopenSets(reopened, 2)).toBe(reopened);
});

test('what was said or sent goes to the ticked set alone, and so does the heart rate', () => {
  const plan = { BODYWEIGHT_PLUS_WEIGHT: 10, REPS: 5 };
  const hearts = { HEART_RATE: null };
  const entry = entryOf(setOf(hearts, plan), setOf({ ...hearts, REPS: 6 }, plan));
  const completed = completeSets(entry, {
    upTo: 2,
    values: { BODYWEIGHT_PLUS_WEIGHT: 0, REPS: 7, DURATION: 30 },
    heartRate: 142,
  });
  expect(valuesIn(completed)).toEqual([
    { BODYWEIGHT_PLUS_WEIGHT: 10, REPS: 5, HEART_RATE: null },
    { BODYWEIGHT_PLUS_WEIGHT: 0, REPS: 7, HEART_RATE: 142 },
  ]);
});

test('a set skipped with a 0 stays as typed', () => {
  const entry = entryOf(setOf({ REPS: 0 }, planned));
  expect(valuesIn(completeSets(entry, { upTo: 1 }))).toEqual([{ ...empty, REPS: 0 }]);
});

test('a plan that is no number is not logged as a result', () => {
  const entry = entryOf(setOf({}, { REPS: 'AMRAP', WEIGHT: 0, BODYWEIGHT_MINUS_ASSISTANCE: 0 }));
  expect(valuesIn(completeSets(entry, { upTo: 1 }))).toEqual([
    { REPS: null, WEIGHT: null, BODYWEIGHT_MINUS_ASSISTANCE: 0 },
  ]);
});

test('a video is done with a single set; an exercise without sets stays as it is', () => {
  const video: WorkoutDataEntry = { workoutDataType: 'ExerciseVideo' };
  expect(completeSets(video, { upTo: 1 }).exerciseData).toEqual([
    { setNumber: 1, setCompleted: true, setMeasurements: [] },
  ]);
  const exercise = entryOf();
  expect(completeSets(exercise, { upTo: 1 })).toBe(exercise);
});

test('nothing open gives back the same entry', () => {
  const done = completeSets(entryOf(setOf({}, planned)), { upTo: 'all' });
  expect(completeSets(done, { upTo: 'all' })).toBe(done);
});
