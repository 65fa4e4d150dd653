import { phrase, type Phrase } from '../../localization/phrase.ts';
import { type Sport, SPORTS } from '../sports.ts';

/** One activity of a week. */
export interface WeekEntry {
  id: string;
  sport: Sport;
  startMs: number;
  distanceM: number;
  movingSec: number;
  elevGainM: number;
  title: string;
  hasRecord: boolean;
  /** Null while the activity is only on this device. */
  fitnessActivityId: string | null;
}

/** What the person wants to do each week. */
export interface WeeklyCardioGoal {
  metric: 'distance' | 'time';
  sport: Sport | 'all';
  /** Metres, or seconds. */
  target: number;
}

/** What a week is measured by: the minutes of a run plan, the way of one sport or of all, or all their time. */
export type WeekHero =
  | { mode: 'plan'; sport: 'run' }
  | { mode: 'distance'; sport: Sport | 'all' }
  | { mode: 'time'; sport: 'all' };

type Weeks = readonly (readonly WeekEntry[])[];

const HERO_SPORTS = ['run', 'ride', 'walk', 'swim'] as const;
/** A sport leads a week when it takes so much of its time. */
const DOMINANT_SHARE = 0.6;
const HERO_WEEKS = 5;
const USUAL_WEEKS = 4;
const LEAST_BEST_IN = 4;

/**
 * The plan that somebody follows, else their goal, else the sport that they do most, else all their time. The newest
 * week comes first.
 */
export function chooseHero(goal: WeeklyCardioGoal | null, followsPlan: boolean, weeks: Weeks): WeekHero {
  if (followsPlan) return { mode: 'plan', sport: 'run' };
  if (goal)
    return goal.metric === 'time' ? { mode: 'time', sport: 'all' } : { mode: 'distance', sport: goal.sport };
  const entries = weeks.slice(0, HERO_WEEKS).flat();
  const timeOf = (sport?: Sport) =>
    entries.reduce((sum, entry) => sum + (!sport || entry.sport === sport ? entry.movingSec : 0), 0);
  const total = timeOf();
  const leader = HERO_SPORTS.reduce((best, sport) => (timeOf(sport) > timeOf(best) ? sport : best));
  return total === 0 || timeOf(leader) / total >= DOMINANT_SHARE
    ? { mode: 'distance', sport: leader }
    : { mode: 'time', sport: 'all' };
}

export function heroLabel({ mode, sport }: WeekHero): Phrase {
  if (mode === 'plan') return phrase('of your run plan');
  if (mode === 'time') return phrase('of moving');
  return sport === 'all' ? phrase('All activities') : SPORTS[sport].label;
}

/** What an entry adds to its week: metres, or seconds. */
export function amountOf({ sport, distanceM, movingSec }: WeekEntry, hero: WeekHero): number {
  if (hero.sport !== 'all' && hero.sport !== sport) return 0;
  return Math.max(0, hero.mode === 'distance' ? distanceM : movingSec);
}

export const sumOf = (entries: readonly WeekEntry[], hero: WeekHero) =>
  entries.reduce((sum, entry) => sum + amountOf(entry, hero), 0);

/** The average of the last weeks, without the current one. `known` is the last week that has been read. */
export function usualWeek(weeks: Weeks, known: number, hero: WeekHero): number | null {
  const past = weeks.slice(1, 1 + Math.min(USUAL_WEEKS, known));
  const sum = past.reduce((total, week) => total + sumOf(week, hero), 0);
  return sum > 0 ? sum / past.length : null;
}

/** Of how many weeks one is the best. Null when those are too few to tell. */
export function bestIn(totals: readonly number[], index: number, lastIndex: number): number | null {
  const judged = totals[index] ?? 0;
  if (judged <= 0) return null;
  const older = totals.slice(index + 1, lastIndex + 1);
  const better = older.findIndex((total) => total >= judged);
  const count = 1 + (better === -1 ? older.length : better);
  return count >= LEAST_BEST_IN ? count : null;
}
