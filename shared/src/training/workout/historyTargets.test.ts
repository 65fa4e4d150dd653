/*
 * Checks what a logged set takes from earlier sessions and what follows once it is done: targets
 * from history, the question about effort, sets that tick themselves, and rest. The helpers build
 * sets from three parts: entered values, planned values and fields of the set itself. Sets are
 * numbered by position, since the functions under test refer to them by number.
 */
import { expect, test } from 'vitest';
import { effortPromptFor } from '../progression/effortPrompt.ts';
import { isSetReadyToAutoComplete } from '../measurements/enteredValue.ts';
import { applyHistoryTargets, mergeHistoryPlaceholders } from './historyTargets.ts';
import { planRest, restAfterSet } from './sets/setRest.ts';
import { setOf } from './testing/setOf.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

const done = { setCompleted: true };
const open = { setCompleted: false };
const numbered = (sets: ExerciseSet[]) => sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
/**
 * Reads the first measurement's placeholder, which is the weight in the sets used here.
 */
const weights = (sets: readonly ExerciseSet[]) =>
  sets.map((set) => set.setMeasurements?.[0]?.measurementPlaceholder ?? null);
/**
 * Earlier sets must be completed to serve as targets. Each has a rest of 60, so that the tests can
 * see it is not carried over.
 */
const lifted = (...values: number[]) => values.map((WEIGHT) => setOf({ WEIGHT, REST: 60 }, {}, done));

const empty = { WEIGHT: null, REST: null };

// Targets are dealt out by position among the working sets. A completed set shows no target but
// still uses one up, so with 50 and 60 the open second set gets 60. A warm-up uses none, and the
// set after it gets the first.
test.each([
  ['more targets than sets add sets', [open, open], [50, 60, 70, 80], [50, 60, 70, 80]],
  ['the last target serves the sets left over', [open, open, open, open], [50, 60], [50, 60, 60, 60]],
  ['a completed set uses up its target', [done, open], [50, 60], [null, 60]],
  ['warm-ups stay out of it', [{ setType: 'warmup' }, open] as const, [50], [null, 50]],
])('earlier sets as targets: %s', (_name, sets, previous, expected) => {
  const current = numbered(sets.map((set) => setOf(empty, {}, set)));
  const planned = applyHistoryTargets(current, lifted(...previous));
  expect(weights(planned)).toEqual(expected);
  expect(planned.map((set) => set.setNumber)).toEqual(expected.map((_one, index) => index + 1));
  // The earlier rest of 60 must not turn up as a target.
  expect(planned.every((set) => set.setMeasurements?.[1]?.measurementPlaceholder === null)).toBe(true);
});

// One earlier set is a warm-up and the other was never completed, so neither counts. The very same
// array must come back, not a copy.
test('without earlier working sets nothing changes', () => {
  const current = numbered([setOf(empty)]);
  const warmups = [setOf({ WEIGHT: 20 }, {}, { setType: 'warmup' }), setOf({ WEIGHT: 20 }, {}, open)];
  expect(applyHistoryTargets(current, warmups)).toBe(current);
});

test('a newly added exercise takes the earlier sets over; a planned one only fills what is empty', () => {
  expect(weights(mergeHistoryPlaceholders(numbered([setOf(empty)]), lifted(50, 60)))).toEqual([50, 60]);
  // The planned 100 stays and the second set gets 60, its own place in the history rather than the
  // first unused value. The third target, 70, adds no set.
  const planned = numbered([setOf(empty, { WEIGHT: 100 }), setOf(empty)]);
  expect(weights(mergeHistoryPlaceholders(planned, lifted(50, 60, 70)))).toEqual([100, 60]);
});

/**
 * By default the effort is planned at 8 and not yet answered.
 */
const working = (set: Partial<ExerciseSet>, rpe: number | string | null = 8, felt: number | null = null) =>
  setOf({ WEIGHT: 100, REPS: 5, RPE: felt }, { RPE: rpe }, set);

// The prompt needs three working sets, all completed, and an effort target that has no answer yet.
// The target is also brought into shape: 3 is raised to 5, and the text "RPE 7-8" becomes its
// middle, 7.5.
test.each<[string, ExerciseSet[], number, number | null]>([
  ['the last of three', [working(done), working(done), working(done)], 3, 8],
  ['two sets only', [working(done), working(done)], 2, null],
  ['a set in the middle', [working(done), working(done), working(open)], 2, null],
  ['the one before is open', [working(done), working(open), working(done)], 3, null],
  ['a very low target', [working(done), working(done), working(done, 3)], 3, 5],
  ['a written target', [working(done), working(done), working(done, 'RPE 7-8')], 3, 7.5],
  ['no target', [working(done), working(done), working(done, null)], 3, null],
  ['already answered', [working(done), working(done), working(done, 8, 9)], 3, null],
  ['to failure', [working(done), working(done), working({ ...done, setType: 'failure' })], 3, null],
])('the effort is asked after the last working set: %s', (_name, sets, setNumber, targetRpe) => {
  const entry = { exerciseCode: 'SQUAT', exerciseData: numbered(sets) };
  // A null target makes the whole expectation null, which stands for no prompt.
  expect(effortPromptFor(entry, setNumber, false)).toEqual(targetRpe && { setNumber, targetRpe });
  expect(effortPromptFor(entry, setNumber, true)).toBeNull();
});

test('a set that is left ticks itself only when all its values were typed, or its work when it is its turn', () => {
  const isReady = (values: Parameters<typeof setOf>[0], planned = {}, isItsTurn = false) =>
    isSetReadyToAutoComplete(setOf(values, planned).setMeasurements, isItsTurn);
  // Effort and rest may stay empty without holding the set back.
  expect(isReady({ WEIGHT: 100, REPS: 5, RPE: null, REST: null })).toBe(true);
  expect(isReady({ WEIGHT: 100, REPS: null }, { REPS: 5 })).toBe(false);
  // Zero repetitions do not count as work done, and neither does a rest on its own.
  expect(isReady({ WEIGHT: 100, REPS: 0 })).toBe(false);
  expect(isReady({ REST: 60 })).toBe(false);
  for (const isItsTurn of [false, true]) {
    // The planned band may stand in for a typed one only when it is the set's turn. With no plan
    // for the band, or with nothing typed at all, the set stays open either way.
    expect(isReady({ RESISTANCE_BAND: null, REPS: 12 }, { RESISTANCE_BAND: 3 }, isItsTurn)).toBe(isItsTurn);
    expect(isReady({ RESISTANCE_BAND: null, REPS: 12 }, {}, isItsTurn)).toBe(false);
    expect(isReady({ WEIGHT: null, REPS: null }, { WEIGHT: 100, REPS: 5 }, isItsTurn)).toBe(false);
  }
});

test('rest comes after a set, not inside a round, a chain, or at the end', () => {
  // Without a group number the group fields are left out entirely, so the entry stands alone.
  const entry = (entryKey: string, sets: ExerciseSet[], group?: number): WorkoutDataEntry => ({
    entryKey,
    exerciseData: numbered(sets),
    ...(group && { exerciseGroupId: group, exerciseGroupType: 'SUPERSET' }),
  });
  const plain = setOf({ REPS: 5 }, {}, done);
  const next = setOf({ REPS: 5 }, {}, open);
  const planned = setOf({ REPS: 5, REST: null }, { REST: 120 }, done);
  // With no rest planned, 90 seconds are the default; a planned 120 replaces it.
  expect(restAfterSet([entry('a', [plain, next])], 'a', 1)).toBe(90);
  expect(restAfterSet([entry('a', [planned, next])], 'a', 1)).toBe(120);
  const inAmrap = (sets: ExerciseSet[]) => ({ ...entry('a', sets), exerciseGroupName: 'AMRAP 20 min' });
  // In an AMRAP the default falls away, but a rest that was planned still holds.
  expect(restAfterSet([inAmrap([plain, next])], 'a', 1)).toBe(0);
  expect(restAfterSet([inAmrap([planned, next])], 'a', 1)).toBe(120);
  const range = setOf({ REPS: 5, REST: null }, { REST: '60-90' }, done);
  // Of a planned range, the lower end is taken.
  expect(restAfterSet([entry('a', [range, next])], 'a', 1)).toBe(60);
  expect(restAfterSet([planRest(entry('a', [planned, next]), 45)], 'a', 1)).toBe(45);
  // A planned 0 means no rest and must not be mistaken for a missing plan, which would give 90.
  expect(restAfterSet([planRest(entry('a', [plain, next]), 0)], 'a', 1)).toBe(0);
  expect(restAfterSet([entry('a', [plain])], 'a', 1)).toBe(0);
  // A drop set follows its predecessor at once, so the rest between them is 0.
  expect(restAfterSet([entry('a', [plain, { ...next, setType: 'dropset' }])], 'a', 1)).toBe(0);
  const round = [entry('a', [plain, next], 1), entry('b', [next, next], 1)];
  // The partner's first set is still open, so the round goes on without rest. Once both first sets
  // are done, the round is over and the 90 seconds apply.
  expect(restAfterSet(round, 'a', 1)).toBe(0);
  expect(restAfterSet([entry('a', [plain, next], 1), entry('b', [plain, next], 1)], 'b', 1)).toBe(90);
});
