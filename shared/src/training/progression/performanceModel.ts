import { clamp } from '../../utils/clamp.ts';
import { mean } from '../../utils/mean.ts';
import { median } from '../../utils/median.ts';
import type { PerformanceRecord } from './performanceHistory.ts';

export const DAY_MS = 86_400_000;

/** Half a year: what was lifted before says little about today. */
export const HISTORY_DAYS = 180;

/** A typical value: with three quarters of their maximum, people can do ten repetitions. */
export const DEFAULT_ENDURANCE = 0.96;

/** Loads that differ by less are the same one, rounded on its way through a record. */
export const SAME_KG = 0.001;

const MOST_REPS = 35;

/** The share of the one-rep max that can be lifted this often before failing. */
const loadShare = (repsToFailure: number, endurance: number) =>
  0.2 + 0.8 * endurance ** (clamp(repsToFailure, 1, MOST_REPS) - 1);

type Lift = Pick<PerformanceRecord, 'weightKg' | 'reps' | 'rir'>;

export const estimatedMax = ({ weightKg, reps, rir = 0 }: Lift, endurance = DEFAULT_ENDURANCE) =>
  weightKg / loadShare(reps + rir, endurance);

export const loadForReps = (maxKg: number, repsToFailure: number, endurance = DEFAULT_ENDURANCE) =>
  maxKg * loadShare(repsToFailure, endurance);

/** How often a weight can be lifted, or 0 if it is above the maximum. */
export function repsAtLoad(maxKg: number, weightKg: number, endurance = DEFAULT_ENDURANCE): number {
  const share = weightKg / maxKg;
  if (share > 1 + SAME_KG) return 0;
  if (share <= loadShare(MOST_REPS, endurance)) return MOST_REPS;
  return 1 + Math.log((share - 0.2) / 0.8) / Math.log(endurance);
}

type Sessions = ReadonlyMap<string, readonly PerformanceRecord[]>;

const isRated = (record: PerformanceRecord) => record.rir !== undefined;

/** The person's own endurance, from workouts with rated sets of clearly different length. */
export function fitEndurance(sessions: Sessions): number {
  const groups = [...sessions.values()]
    .map((records) => records.filter(isRated))
    .filter((records) => {
      const lengths = records.map(({ reps, rir = 0 }) => reps + rir);
      return records.length >= 2 && Math.max(...lengths) - Math.min(...lengths) >= 4;
    });
  if (groups.length < 3) return DEFAULT_ENDURANCE;

  /** How far the sets of each workout are from telling the same max, one odd set counting little. */
  const lossOf = (endurance: number) => {
    const groupLosses = groups.map((records) => {
      const logs = records.map((record) => Math.log(estimatedMax(record, endurance)));
      const middle = median(logs);
      return mean(logs.map((one) => Math.min(0.04, (one - middle) ** 2)));
    });
    return 2 * (endurance - DEFAULT_ENDURANCE) ** 2 + mean(groupLosses);
  };
  const candidates = Array.from({ length: 41 }, (_, index) => 0.95 + index / 1000);
  return candidates
    .map((endurance) => ({ endurance, loss: lossOf(endurance) }))
    .reduce((best, one) => (one.loss < best.loss ? one : best)).endurance;
}

const RETENTION_WINDOW_MS = 42 * DAY_MS;
const NO_DROP = 0.999;

/** What is left of the max from the set before to the one at this position, counted from 0, in recent workouts. */
export function historicalSetRetention(
  sessions: Sessions,
  position: number,
  now: number,
  endurance = DEFAULT_ENDURANCE,
): { factor: number; sessions: number } {
  const kept = [...sessions.values()]
    .flatMap((records) => {
      const [earlier, later] = [records[position - 1], records[position]];
      if (!earlier || !later || !isRated(earlier) || !isRated(later)) return [];
      if (now - later.completedAt > RETENTION_WINDOW_MS) return [];
      const factor = clamp(estimatedMax(later, endurance) / estimatedMax(earlier, endurance), 0.75, 1);
      return { factor, completedAt: later.completedAt };
    })
    .slice(0, 6);
  const dropDates = kept.filter(({ factor }) => factor < NO_DROP).map((one) => one.completedAt);
  // A single bad day doesn't count as a pattern.
  if (dropDates.length < 2 || Math.max(...dropDates) - Math.min(...dropDates) < DAY_MS) {
    return { factor: 1, sessions: 0 };
  }
  const factor = median(kept.map((one) => one.factor));
  return { factor: factor < NO_DROP ? factor : 1, sessions: kept.length };
}

interface MissStreakOptions {
  plannedWorkingSets?: number | undefined;
  /** Times after which the count starts again, such as the end of an easier week. */
  streakBreaks?: readonly number[];
  minReps: number;
}

/** In how many of the last workouts in a row the same load stayed below the planned minimum. Newest first. */
export function missStreak(
  sessions: readonly (readonly PerformanceRecord[])[],
  { plannedWorkingSets = 1, streakBreaks = [], minReps }: MissStreakOptions,
): { misses: number; loadKg: number | null } {
  const counted = Math.max(1, Math.trunc(plannedWorkingSets));
  let misses = 0;
  let loadKg: number | null = null;
  let newerTime = Number.POSITIVE_INFINITY;
  for (const records of sessions) {
    const time = Math.max(...records.map(({ completedAt }) => completedAt));
    if (streakBreaks.some((instant) => instant > time && instant < newerTime)) break;
    const topKg = Math.max(...records.map(({ weightKg }) => weightKg));
    if (loadKg !== null && Math.abs(loadKg - topKg) > SAME_KG) break;
    const isMiss = ({ weightKg, reps }: PerformanceRecord) =>
      Math.abs(weightKg - topKg) <= SAME_KG && reps < minReps;
    if (!records.slice(0, counted).some(isMiss)) break;
    loadKg = topKg;
    misses += 1;
    newerTime = time;
  }
  return { misses, loadKg };
}

/** Typing errors and sets of long ago tell nothing of what the person can lift today. */
export const isUsableRecord = ({ weightKg, reps, rir, completedAt }: PerformanceRecord, now: number) =>
  weightKg > 0 &&
  weightKg <= 1500 &&
  Number.isInteger(reps) &&
  reps >= 1 &&
  reps <= 30 &&
  (rir === undefined || (rir >= 0 && rir < 6)) &&
  completedAt <= now &&
  completedAt >= now - HISTORY_DAYS * DAY_MS;
