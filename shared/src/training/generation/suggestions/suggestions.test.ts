/*
 * Pins down how logged workouts become sessions, how these are summed up into a week, and which
 * suggestions follow. Most inputs pass through the same path: log builds a workout that ended so
 * many hours before a fixed NOW, sessionsOf turns it into sessions, and the snapshot or the
 * suggestions are read from these. The expected numbers hang on NOW and on the hours given, so a
 * change to either can move a session over a limit.
 */
import { expect, test } from 'vitest';
import { emptyMuscleUsageCounts, type BucketCounts } from '../../optim/muscleBuckets.ts';
import { setOf } from '../../workout/testing/setOf.ts';
import type { Workout } from '../../workout/Workout.ts';
import { buildSuggestionSessions, classifyFocus, WEEK_MS } from './suggestionSessions.ts';
import { buildWeekSnapshot } from './weekSnapshot.ts';
import { FALLBACK_SUGGESTIONS, generateWorkoutSuggestions } from './workoutSuggestions.ts';

/**
 * Eight in the evening of 20 March, local time, as months count from 0. 30 hours before is 14:00
 * on the 19th, 40 hours before is 04:00 that same day.
 */
const NOW = new Date(2026, 2, 20, 20).getTime();
const HOUR_MS = 3_600_000;
/**
 * RUN trains no bucket, so its focus cannot come from counted sets.
 */
const known = new Map([
  ['SQUAT', { buckets: new Set(['legs'] as const), kind: 'strength' as const }],
  ['ROW', { buckets: new Set(['back'] as const), kind: 'strength' as const }],
  ['RUN', { buckets: new Set<never>(), kind: 'cardio' as const }],
]);
const log = (hoursAgo: number, exerciseCode = 'SQUAT', sets = 3, minutes = 0): Workout => ({
  workoutLogEndedAt: new Date(NOW - hoursAgo * HOUR_MS).toISOString(),
  workoutLogDuration: minutes * 60,
  workoutData: [
    {
      exerciseCode,
      exerciseData: Array.from({ length: sets }, () =>
        setOf({ WEIGHT: 50, REPS: 5 }, {}, { setCompleted: true }),
      ),
    },
  ],
});
const sessionsOf = (...logs: Workout[]) => buildSuggestionSessions(logs, known, NOW);

// Shares decide: 6 of 10 sets make a leg day, while an even split with core does not. Two back
// sets of 10 turn a push day into upper, one of 9 does not.
test.each<[Partial<BucketCounts>, string]>([
  [{ legs: 6, core: 4 }, 'legs'],
  [{ legs: 5, core: 5 }, 'core'],
  [{ chest: 6, shoulders: 2, back: 2 }, 'upper'],
  [{ chest: 6, shoulders: 2, back: 1 }, 'push'],
  [{ back: 4, arms: 4 }, 'pull'],
  [{}, 'full'],
])('%j is a session for %s', (sets, focus) => {
  expect(classifyFocus({ ...emptyMuscleUsageCounts(), ...sets }, 'strength')).toBe(focus);
});

// Both ends of the week are tried: one second in the future is out, exactly a week ago is in, 36
// seconds more is out. The squat without sets drops out too. The run, though given last, comes
// first as the latest.
test('sessions are those of a week in which something was done', () => {
  const ended = sessionsOf(
    log(-1 / 3600),
    log(WEEK_MS / HOUR_MS),
    log(WEEK_MS / HOUR_MS + 0.01),
    log(5, 'SQUAT', 0),
    log(1, 'RUN'),
  );
  expect(ended.map(({ focus }) => focus)).toEqual(['cardio', 'legs']);
});

test('a week is summed up by days, sets and minutes', () => {
  const days = (hours: number) =>
    buildWeekSnapshot(sessionsOf(log(hours), log(hours + 24), log(hours + 48)), NOW);
  // Both cases train on three days in a row, but after 40 hours the last session lies beyond the
  // 36 that keep a streak alive.
  expect([days(30).consecutiveDays, days(40).consecutiveDays]).toEqual([3, 0]);
  // Of the sessions 30, 54 and 78 hours ago, one lies within 48 hours.
  expect(days(30).acute48hSets).toBe(3);
  // 3 and 300 fall outside the 5 to 240 minutes that count, which leaves 50 as the median.
  const minutes = [3, 50, 300].map((one) => log(1, 'SQUAT', 3, one));
  expect(buildWeekSnapshot(sessionsOf(...minutes), NOW).medianDurationMinutes).toBe(50);
  expect(buildWeekSnapshot([], NOW).medianDurationMinutes).toBe(45);
  // One set is below the two that count as having trained a bucket.
  expect(buildWeekSnapshot(sessionsOf(log(1, 'ROW', 1)), NOW).lastTrainedMsByBucket).toEqual({});
});

test('what is suggested follows from the last week', () => {
  const ids = (logs: Workout[], hasEverCompletedWorkout = true) =>
    generateWorkoutSuggestions(sessionsOf(...logs), NOW, { hasEverCompletedWorkout }).map(({ id }) => id);
  expect(ids([], false)).toEqual(FALLBACK_SUGGESTIONS.map(({ id }) => id));
  // One leg session tires nobody and is too little to look for a neglected part, so what follows
  // legs leads.
  expect(ids([log(20)])[0]).toBe('push');
  // Four days in a row reach the limit for a rest. The 9 sets of the last 48 hours would not.
  expect(ids([log(1), log(24), log(48), log(72)])[0]).toBe('mobility');
});
