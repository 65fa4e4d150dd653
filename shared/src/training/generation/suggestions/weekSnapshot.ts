/*
 * Condenses the sessions it is given into the totals from which suggestions are chosen. One pass
 * adds up the sets of each bucket and notes when it was last trained; the streak, the recent load
 * and the usual length are worked out separately from the same list. It does not check that the
 * sessions lie within a week or are sorted, so the caller sees to both.
 */
import { type BucketCounts, emptyMuscleUsageCounts, type MuscleBucket } from '../../optim/muscleBuckets.ts';
import { addDaysYmd } from '../../../utils/localDay.ts';
import type { SessionKind, SuggestionSession } from './suggestionSessions.ts';

export interface WeekSnapshot {
  sessions: readonly SuggestionSession[];
  weeklyBucketSets: BucketCounts;
  weeklyTotalSets: number;
  /** Only of sessions that trained it in earnest. */
  lastTrainedMsByBucket: Partial<Record<MuscleBucket, number>>;
  /** Up to the last session, which may have been yesterday. */
  consecutiveDays: number;
  /**
   * Sets of the sessions that ended at most 48 hours ago, the limit included.
   */
  acute48hSets: number;
  /**
   * 45 where no session has a usable duration.
   */
  medianDurationMinutes: number;
  kindsPresent: ReadonlySet<SessionKind>;
  usesIntervals: boolean;
}

const HOUR_MS = 3_600_000;
/**
 * A bucket with a single set still adds to the weekly sets but does not count as trained.
 */
const LEAST_SETS = 2;
const USUAL_MINUTES = 45;

/** What a week of training comes to. The sessions come latest first. */
export function buildWeekSnapshot(sessions: readonly SuggestionSession[], nowMs: number): WeekSnapshot {
  const weeklyBucketSets = emptyMuscleUsageCounts();
  const lastTrainedMsByBucket: WeekSnapshot['lastTrainedMsByBucket'] = {};
  for (const { bucketSets, endedAtMs } of sessions) {
    for (const bucket of Object.keys(bucketSets) as MuscleBucket[]) {
      weeklyBucketSets[bucket] += bucketSets[bucket];
      if (bucketSets[bucket] >= LEAST_SETS) {
        lastTrainedMsByBucket[bucket] = Math.max(lastTrainedMsByBucket[bucket] ?? 0, endedAtMs);
      }
    }
  }
  const setsOf = (some: readonly SuggestionSession[]) =>
    some.reduce((sum, { totalWorkingSets }) => sum + totalWorkingSets, 0);
  return {
    sessions,
    weeklyBucketSets,
    weeklyTotalSets: setsOf(sessions),
    lastTrainedMsByBucket,
    consecutiveDays: countConsecutiveDays(sessions, nowMs),
    acute48hSets: setsOf(sessions.filter(({ endedAtMs }) => nowMs - endedAtMs <= 48 * HOUR_MS)),
    medianDurationMinutes: medianMinutes(sessions),
    kindsPresent: new Set(sessions.map(({ kind }) => kind)),
    usesIntervals: sessions.some(({ hasIntervalGroup }) => hasIntervalGroup),
  };
}

function countConsecutiveDays(sessions: readonly SuggestionSession[], nowMs: number): number {
  const [last] = sessions;
  // Relies on the first session being the latest. 36 hours let a streak last through a day that
  // has no training yet.
  if (!last || nowMs - last.endedAtMs > 36 * HOUR_MS) return 0;
  // Two sessions on one day count once.
  const days = [...new Set(sessions.map(({ dayIso }) => dayIso))].sort().reverse();
  // Finds the first day that is not the eve of the one before it. For the 20th, 19th and 17th that
  // is index 2, which is also the length of the streak.
  const gap = days.findIndex((day, index) => index > 0 && addDaysYmd(day, 1) !== days[index - 1]);
  return gap === -1 ? days.length : gap;
}

function medianMinutes(sessions: readonly SuggestionSession[]): number {
  // Missing durations drop out here, and so do those too short or too long to be believed.
  const minutes = sessions
    .flatMap(({ durationMinutes }) => durationMinutes ?? [])
    .filter((one) => one >= 5 && one <= 240)
    .sort((a, b) => a - b);
  const middle = minutes.length / 2;
  // With 3 values both indexes are 1, with 4 they are 1 and 2. With none, both reads give
  // undefined, hence the fallback.
  const [low, high] = [minutes[Math.ceil(middle) - 1], minutes[Math.floor(middle)]];
  return low === undefined || high === undefined ? USUAL_MINUTES : Math.round((low + high) / 2);
}
