/*
 * Checks the quick edit on small hand-made workouts: reading one into settings, merging a plan
 * into it and taking that back. The last test has a real plan generated from the catalog. Keys
 * begin with "my" for entries that were there and with "new" for those of a plan, so a result
 * shows which of the two survived. The catalog is read from disk as the module loads, so the
 * content has to be built first.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { Exercise } from '../exercises/Exercise.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { takeUpEntries } from '../workout/workoutEntries.ts';
import {
  estimateSetSeconds,
  generateQuickEditWorkout,
  hasProtectedWork,
  interpretQuickEditSettings,
  mergeQuickEditWorkout,
  takeBackQuickEdit,
} from './quickEdit.ts';
import { buildCatalogByCode } from './workoutFromOptim.ts';
import { USUAL_WISHES } from './workoutWishes.ts';

/** Written at set-up, as the app ships them. */
const exercises = JSON.parse(
  readFileSync(new URL('../../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];
const catalog = buildCatalogByCode(exercises);

const [SQUAT, BENCH, ROW, CURL] = ['BARBELL.SQUAT', 'BARBELL.BENCH.PRESS', 'BARBELL.ROW', 'DUMBBELL.CURL'];
/**
 * One unticked set with nothing but placeholders, so a merge may replace the entry.
 */
const planned = (exerciseCode: string, more: Partial<WorkoutDataEntry> = {}): WorkoutDataEntry => ({
  exerciseCode,
  entryKey: `my ${exerciseCode}`,
  exerciseData: [setOf({}, { REPS: 10, REST: 90 }, { setCompleted: false })],
  ...more,
});
const done = (exerciseCode: string, more: Partial<WorkoutDataEntry> = {}) =>
  planned(exerciseCode, { exerciseData: [setOf({ REPS: 10 }, {}, { setCompleted: true })], ...more });
const made = (exerciseCode: string, more: Partial<WorkoutDataEntry> = {}) =>
  planned(exerciseCode, { entryKey: `new ${exerciseCode}`, ...more });
const superset = (exerciseGroupId: number) => ({
  exerciseGroupId,
  exerciseGroupType: 'SUPERSET' as const,
  exerciseGroupName: null,
});
const codes = (entries: readonly WorkoutDataEntry[]) => entries.map(({ exerciseCode }) => exerciseCode);

// Blank text counts as nothing, but 0 is a value that was entered, and a tick protects even a set
// without values.
test.each([
  ['a planned value', setOf({}, { REPS: 8 }), false],
  ['only blanks', setOf({ REPS: ' ' }), false],
  ['a logged 0', setOf({ REPS: 0 }), true],
  ['a tick', setOf({}, {}, { setCompleted: true }), true],
])('%s decides whether an exercise may be replaced', (_what, set, isProtected) => {
  expect(hasProtectedWork({ exerciseData: [set] })).toBe(isProtected);
});

test('a set takes its time, or that of its repetitions, and the rest', () => {
  // 10 repetitions of 4 seconds, and 90 of rest.
  expect(estimateSetSeconds(setOf({}, { REPS: 10, REST: 90 }))).toBe(130);
  // The logged hold of 45 wins over the repetitions, and the usual rest of 60 is added.
  expect(estimateSetSeconds(setOf({ HOLD_DURATION: 45 }, { REPS: 10 }))).toBe(105);
  // Nothing can be read, so it is 30 for the work and 60 for the rest.
  expect(estimateSetSeconds({})).toBe(90);
});

test('the workout is read back into settings', () => {
  // A callout is no countable exercise, so it is kept beside the done squat. Only the bench press
  // and the row are left to take time: twice 130 is 260 seconds, which rounds to 4 minutes.
  const note = planned('_CALLOUT_1', { workoutDataType: 'Callout', exerciseData: [] });
  expect(
    interpretQuickEditSettings(
      [done(SQUAT), note, planned(BENCH, superset(1)), planned(ROW, superset(1))],
      catalog,
    ),
  ).toEqual({
    remainingMinutes: 4,
    grouping: 'supersets',
    warmupSets: false,
    cardio: false,
    cooldown: false,
    gearPreset: 'full',
    keptCount: 2,
    replaceableCount: 2,
    completedSetCount: 1,
    trainedBuckets: ['legs'],
  });
  const gearOf = (entry: WorkoutDataEntry) => interpretQuickEditSettings([entry], catalog).gearPreset;
  expect([planned('PUSH-UP'), planned(CURL), planned('MY.OWN')].map(gearOf)).toEqual([
    'bodyweight',
    'home',
    'bodyweight',
  ]);
  // Without a catalog entry, a weight among the measurements is the only sign of equipment.
  expect(gearOf(planned('MY.OWN', { measurementTemplate: [{ measurementCode: 'WEIGHT' }] }))).toBe('full');
});

const groupsOf = (entries: readonly WorkoutDataEntry[]) =>
  entries.map(({ exerciseCode, exerciseGroupId = null }) => [exerciseCode, exerciseGroupId]);
const merge = (entries: WorkoutDataEntry[], workoutData: WorkoutDataEntry[], isPossible = () => true) =>
  mergeQuickEditWorkout(entries, { workoutData, isPossible }, catalog);

test('what is done keeps its place and content, and the plan fills the others', () => {
  const squat = done(SQUAT, { exerciseOrder: 0 });
  // The plan lacks the row and the curl. The push-up fills the first gap, that of the row, and the
  // curl's place closes.
  const merged = merge(
    [squat, planned(BENCH, { exerciseNotes: 'Seat 4' }), planned(ROW), planned(CURL)],
    [made('PUSH-UP'), made(BENCH)],
  );
  // The very same object, so nothing that was logged has been rewritten.
  expect(merged[0]).toBe(squat);
  expect(codes(merged)).toEqual([SQUAT, BENCH, 'PUSH-UP']);
  expect(merged[1]).toMatchObject({ entryKey: `my ${BENCH}`, exerciseNotes: 'Seat 4', exerciseOrder: 1 });
  // Done exercises leave no gap, so the new one goes to the end.
  expect(codes(merge([done(SQUAT), done(ROW)], [made(BENCH)]))).toEqual([SQUAT, ROW, BENCH]);
});

test('less time leaves out sets, and makes none heavier than it was written', () => {
  // Warm-ups at half the working weight, then the working sets, numbered through from 1.
  const setsOf = (kg: number, count: number, warmups = 1) => ({
    exerciseData: [
      ...Array.from({ length: warmups }, () => setOf({}, { WEIGHT: kg / 2, REPS: 5 }, { setType: 'warmup' })),
      ...Array.from({ length: count }, () => setOf({}, { WEIGHT: kg, REPS: 5 })),
    ].map((set, index) => ({ ...set, setNumber: index + 1 })),
  });
  // Four written sets meet a plan of two at 70 kg.
  const shorten = (writtenKg: number, warmups = 1, plannedWarmups = 1, isForGoal = false) => {
    const plan = { workoutData: [made(SQUAT, setsOf(70, 2, plannedWarmups))], isPossible: () => true };
    const entries = [planned(SQUAT, setsOf(writtenKg, 4, warmups))];
    return mergeQuickEditWorkout(entries, plan, catalog, isForGoal)[0]?.exerciseData;
  };
  // 50 is below 70, so the written sets stay and the last two of them go.
  expect(shorten(50)).toEqual(setsOf(50, 2).exerciseData);
  // 80 isn't below 70, so the plan's sets are taken whole.
  expect(shorten(80)).toEqual(setsOf(70, 2).exerciseData);
  // Warm-up sets come and go as they are wanted, and another goal has its own weights.
  expect(shorten(50, 0)).toEqual(setsOf(50, 2).exerciseData);
  // The plan has no warm-ups, so the written one goes, while the weight stays at 50.
  expect(shorten(50, 1, 0)).toEqual(setsOf(50, 2, 0).exerciseData);
  // With isForGoal the weights aren't compared, and 50 rises to 70.
  expect(shorten(50, 1, 1, true)).toEqual(setsOf(70, 2).exerciseData);
});

test("the person's own exercise stays in the place of one of its kind", () => {
  const own = planned('MY.OWN');
  // An unknown code counts as strength here: it uses up the bench press, and the row is left over
  // to follow it.
  expect(codes(merge([own], [made(BENCH), made(ROW)]))).toEqual(['MY.OWN', ROW]);
  // With no plan entry to use up, it has no place.
  expect(codes(merge([own], []))).toEqual([]);
  expect(codes(merge([own], [made('PUSH-UP')], () => false))).toEqual(['PUSH-UP']);
  // An exercise that is planned twice is made twice.
  expect(codes(merge([planned(BENCH), planned(BENCH)], [made(BENCH), made(ROW)]))).toEqual([BENCH, BENCH]);
});

test('new groups stay together and apart from those that were there', () => {
  const before = [
    done(SQUAT, superset(1)),
    done(CURL, superset(1)),
    planned(BENCH),
    planned(ROW),
    planned('PUSH-UP'),
  ];
  // The plan's group 1 becomes 2, or it would run together with the done squat and curl. The row's
  // old place lies between the bench press and the push-up, so it has to move behind them.
  const merged = merge(before, [made(BENCH, superset(1)), made('PUSH-UP', superset(1)), made(ROW)]);
  expect(groupsOf(merged)).toEqual([
    [SQUAT, 1],
    [CURL, 1],
    [BENCH, 2],
    ['PUSH-UP', 2],
    [ROW, null],
  ]);
});

test('undoing it keeps what was logged since', () => {
  const before = [done(SQUAT, superset(1)), planned(BENCH, superset(1)), planned(CURL)];
  // The row and the push-up take the places of the bench press and the curl.
  const edited = merge(before, [made(ROW), made('PUSH-UP')]);
  const logged = edited.map((entry) =>
    entry.exerciseCode === ROW ? { ...entry, exerciseData: done(ROW).exerciseData ?? [] } : entry,
  );
  const restored = takeBackQuickEdit(before, edited, logged);
  // The logged row moves to the end, the untouched push-up disappears, and the squat is in its
  // group with the bench press.
  expect(groupsOf(restored)).toEqual([
    [SQUAT, 1],
    [BENCH, 1],
    [CURL, null],
    [ROW, null],
  ]);
  const other = [planned(BENCH, { entryKey: 'other' })];
  // It shares no key with the edited workout, so the same array comes back.
  expect(takeBackQuickEdit(before, edited, other)).toBe(other);
});

test('with ten minutes left, the first of the planned exercises remain, and none that is done comes again', () => {
  const entries = [done(SQUAT), planned(BENCH), planned(ROW), planned(CURL), planned('LATERAL.RAISE')];
  // Seed and time are fixed, so the split is all that differs between the two runs.
  const rebuild = (split: 'fresh' | 'lower') => {
    const { workoutData } = generateQuickEditWorkout(
      entries,
      { ...USUAL_WISHES, durationMinutes: 10 },
      { exercises, completedWorkouts: [] },
      { privateMeta: null, measurementSystem: 'metric' },
      { split, seed: 1, now: new Date('2026-03-01T10:00:00Z') },
    );
    let id = 0;
    return codes(takeUpEntries(merge(entries, workoutData), () => `id ${(id += 1)}`));
  };
  const short = rebuild('fresh');
  expect(short.slice(0, 3)).toEqual([SQUAT, BENCH, ROW]);
  expect(short.length).toBeLessThan(entries.length);
  expect(short.filter((code) => code === SQUAT)).toHaveLength(1);
  // It is still planned, but doesn't fit the split, so it isn't asked for by name.
  expect(rebuild('lower')).not.toContain(BENCH);
});
