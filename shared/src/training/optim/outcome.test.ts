/*
 * Tests what is recorded about a generated workout: its shape and guided minutes at the start, its
 * outcome at the finish, and the cleaning of stored records. The entries are built from sets with
 * planned or logged values, so each test decides which of the two may count.
 */
import { expect, test } from 'vitest';
import { setOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { buildOptimOutcomeFromFinish, type FinishedSession } from './outcome.ts';
import { cleanOptimPlanRecords } from './planRecords.ts';
import { buildOptimStartedShape, estimateOptimStartedGuidedMinutes } from './startedShape.ts';

/**
 * The sets hold a plan and no logged values; `more` adds the group fields.
 */
const planned = (
  values: Record<string, number | string>,
  count = 3,
  more: Partial<WorkoutDataEntry> = {},
) => ({
  exerciseData: Array.from({ length: count }, () => setOf({}, values)),
  ...more,
});
const reps = { REPS: 10, REST: 90 };
const timed = { DURATION: 40, REST: 60 };
const circuit = { exerciseGroupId: 1, exerciseGroupType: 'CIRCUIT' as const };
const superset = { exerciseGroupId: 1, exerciseGroupType: 'SUPERSET' as const };

// Minutes are compared exactly. The timed circuit takes 570 seconds, of which 3 members * 2 sets *
// 40 seconds = 240 are work. A range such as 8-12 must neither fail nor turn into NaN.
test.each<[string, WorkoutDataEntry[], number]>([
  ['nothing', [], 0],
  ['two exercises', [planned(reps), planned(reps)], 11],
  // Its first two members add the rest beyond the way to the next one.
  ['a timed circuit', [1, 2, 3].map(() => planned(timed, 2, circuit)), 9.5],
  ['a superset by repetitions', [planned(reps, 3, superset), planned(reps, 3, superset)], 11],
  ['a range is no number', [planned({ REPS: '8-12', REST: 90 }, 1)], 0.5],
])('%s takes its guided minutes', (_name, entries, minutes) => {
  expect(estimateOptimStartedGuidedMinutes(entries)).toBe(minutes);
});

test('a started workout is told in numbers', () => {
  const warmup = setOf({}, reps, { setType: 'warmup' });
  const entries = [{ exerciseData: [warmup, ...planned(reps, 2).exerciseData] }, planned(timed, 1)];
  // The rest adds up over all four sets, 3 * 90 + 60 = 330. The warm-up counts among the 30
  // repetitions but not among the 20 working ones.
  expect(buildOptimStartedShape(entries)).toMatchObject({
    exerciseCount: 2,
    plannedSetCount: 4,
    repWorkingSetCount: 2,
    warmupSetCount: 1,
    timedSetCount: 1,
    plannedTimedSeconds: 40,
    plannedRestSeconds: 330,
    plannedRepCount: 30,
    plannedRepWorkingCount: 20,
  });
});

test('only what was completed counts as done', () => {
  const done = (values: Record<string, number>, more = {}) =>
    setOf(values, {}, { setCompleted: true, ...more });
  // The third set has repetitions but isn't completed, so it appears in the 4 final sets and
  // nowhere else: 5 + 8 = 13 repetitions are done, 8 of them working. The duration of 0 leads to
  // the fallback source.
  const finish: FinishedSession = {
    workoutData: [
      { exerciseData: [done({ REPS: 5 }, { setType: 'warmup' }), done({ REPS: 8 }), setOf({ REPS: 8 }, {})] },
      { exerciseData: [done({ HOLD_DURATION: 30.4 })] },
    ],
    completedAt: '2026-03-01T10:00:00Z',
    durationSeconds: 0,
    durationWasAdjusted: false,
    autoPaused: true,
    manualPaused: false,
    pauseAttributionComplete: false,
    autoCompletedSetCount: 2.7,
  };
  const outcome = buildOptimOutcomeFromFinish(finish);
  expect(outcome).toMatchObject({
    durationSource: 'wallClockFallback',
    finalSetCount: 4,
    completedSetCount: 3,
    completedRepWorkingSetCount: 1,
    completedWarmupSetCount: 1,
    loggedTimedSeconds: 30,
    completedRepCount: 13,
    completedRepWorkingCount: 8,
    autoCompletedSetCount: 2,
  });
  // A count that wasn't given must be absent, not 0.
  expect(outcome).not.toHaveProperty('removedEmptySetCount');
  // Corrected times win even though the duration is still 0.
  expect(buildOptimOutcomeFromFinish({ ...finish, durationWasAdjusted: true }).durationSource).toBe(
    'adjustedTimes',
  );
  expect(buildOptimOutcomeFromFinish({ ...finish, durationSeconds: 9 }).durationSource).toBe('timer');
});

test('of a workout’s records the finished one stays, and nonsense goes', () => {
  const now = Date.parse('2026-03-20T10:00:00Z');
  // Without `finishedOn` the spread adds nothing and the record stays open.
  const record = (workoutId: string, day: number, finishedOn?: number) => ({
    workoutId,
    startedAt: `2026-03-${String(day).padStart(2, '0')}T10:00:00Z`,
    shape: {},
    plan: {},
    ...(finishedOn && { outcome: { completedAt: `2026-03-${finishedOn}T11:00:00Z` } }),
  });
  const [open, finished] = [record('a', 18), record('a', 18, 18)];
  // Both orders are tried, so the finished record must win by its outcome and not by its position.
  for (const stored of [
    [open, finished],
    [finished, open],
  ]) {
    expect(cleanOptimPlanRecords(stored, now)).toEqual([finished]);
  }
  const old = record('given up', 1);
  const older = record('b', 10, 11);
  // The open record from 19 days before is dropped, the finished one from the 10th stays, and the
  // newer one comes first although it was given last.
  expect(cleanOptimPlanRecords([older, null, { workoutId: 3 }, old, finished], now)).toEqual([
    finished,
    older,
  ]);
  expect(cleanOptimPlanRecords('?', now)).toEqual([]);
});
