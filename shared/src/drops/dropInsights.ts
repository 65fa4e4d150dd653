import { addDaysYmd, toLocalYmd } from '../utils/localDay.ts';
import { mean } from '../utils/mean.ts';
import type { PoopLog } from './PoopLog.ts';

type Told = Pick<PoopLog, 'bristolType' | 'rating' | 'loggedAt' | 'durationSeconds' | 'locationName'>;

export interface DropInsights {
  total: number;
  /** Over the time since the first drop. */
  perDay: number;
  averageRating: number;
  /** In seconds, of those that were timed. Null when none was. */
  averageDuration: number | null;
  /** The share of types 3 and 4. */
  idealShare: number;
  /** Days in a row with a drop, up to today or yesterday. */
  streak: number;
  /** From midnight on. */
  byHour: number[];
  /** From Sunday on. */
  byWeekday: number[];
  /** The same by parts of the day, three hours each. */
  byWeek: number[][];
  /** By type, from 1 to 7. */
  byType: number[];
  places: { name: string; count: number }[];
}

const MOST_PLACES = 5;
/** What fewer days, or fewer drops, have in common may be chance. */
const LEAST = 7;
const PART_HOURS = 3;
const DAY_MS = 86_400_000;

/** What somebody's habits look like. Null before the first drop. */
export function dropInsights(drops: readonly Told[], now: Date): DropInsights | null {
  if (drops.length === 0) return null;
  const times = drops.map(({ loggedAt }) => new Date(loggedAt));
  const first = Math.min(...times.map((time) => time.getTime()));
  const days = Math.max(1, Math.ceil((now.getTime() - first) / DAY_MS));
  const timed = drops.flatMap(({ durationSeconds }) => durationSeconds || []);
  const count = (length: number, of: readonly number[]) => {
    const counts = Array.from({ length }, () => 0);
    for (const value of of) counts[value] = (counts[value] ?? 0) + 1;
    return counts;
  };
  const byType = count(
    7,
    drops.map(({ bristolType }) => bristolType - 1),
  );
  return {
    total: drops.length,
    perDay: drops.length / days,
    averageRating: mean(drops.map(({ rating }) => rating)),
    averageDuration: timed.length > 0 ? mean(timed) : null,
    idealShare: ((byType[2] ?? 0) + (byType[3] ?? 0)) / drops.length,
    streak: countStreak(new Set(times.map((time) => toLocalYmd(time))), toLocalYmd(now)),
    byHour: count(
      24,
      times.map((time) => time.getHours()),
    ),
    byWeekday: count(
      7,
      times.map((time) => time.getDay()),
    ),
    byWeek: Array.from({ length: 7 }, (_, weekday) =>
      count(
        24 / PART_HOURS,
        times
          .filter((time) => time.getDay() === weekday)
          .map((time) => Math.floor(time.getHours() / PART_HOURS)),
      ),
    ),
    byType,
    places: countPlaces(drops),
  };
}

function countStreak(days: ReadonlySet<string>, today: string): number {
  let day = days.has(today) ? today : addDaysYmd(today, -1);
  let streak = 0;
  for (; days.has(day); day = addDaysYmd(day, -1)) streak += 1;
  return streak;
}

function countPlaces(drops: readonly Told[]) {
  const counts = new Map<string, number>();
  for (const { locationName } of drops) {
    const name = locationName?.trim();
    if (name) counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  return [...counts]
    .map(([name, count]) => ({ name, count }))
    .toSorted((a, b) => b.count - a.count)
    .slice(0, MOST_PLACES);
}

/**
 * How the drops of the days after some days were: with more fiber, and with less. A day without any tells something once
 * the person logs them, and is over.
 */
export function dropsAfterDays(drops: readonly Told[], days: readonly string[], today: string) {
  const dayOf = ({ loggedAt }: Told) => toLocalYmd(new Date(loggedAt));
  const first = drops.map(dayOf).toSorted()[0] ?? today;
  const next = new Set(days.map((day) => addDaysYmd(day, 1)).filter((day) => day >= first && day < today));
  if (next.size < LEAST) return { avgNextDayDrops: null, idealBristolShare: null };
  const after = drops.filter((drop) => next.has(dayOf(drop)));
  const ideal = after.filter(({ bristolType }) => bristolType === 3 || bristolType === 4).length;
  return {
    avgNextDayDrops: after.length / next.size,
    idealBristolShare: after.length < LEAST ? null : ideal / after.length,
  };
}
