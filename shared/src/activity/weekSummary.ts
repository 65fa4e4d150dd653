import { phrase, type Phrase } from '../localization/phrase.ts';
import {
  distanceUnitLabel,
  distanceValue,
  formatPace,
  paceForUnits,
  paceSecPerKm,
  paceUnitLabel,
  speedForUnits,
  speedKmh,
  speedUnitLabel,
} from '../recording/runFigures.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { roundTo } from '../units/numberText.ts';
import { groupBy } from '../utils/groupBy.ts';
import { toLocalYmd } from '../utils/localDay.ts';
import type { PastActivity } from './pastActivities.ts';
import { shownRecords } from './recordPhrase.ts';
import { type Sport, sportForActivityType, SPORTS } from './sports.ts';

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

/** What a week is measured by: the minutes of a run plan, the way of one sport, or the time of all. */
export type WeekHero =
  | { mode: 'plan'; sport: 'run' }
  | { mode: 'distance'; sport: Exclude<Sport, 'other'> }
  | { mode: 'time'; sport: 'all' };

export const toWeekEntry = ({ key, activity, post }: PastActivity): WeekEntry => ({
  id: key,
  sport: sportForActivityType(activity.activityType),
  startMs: Date.parse(activity.startedAt),
  distanceM: activity.distanceMeters ?? 0,
  movingSec: activity.durationSeconds,
  elevGainM: activity.elevationGainMeters ?? 0,
  title: activity.title ?? '',
  hasRecord:
    shownRecords(activity.recordsTouched).length > 0 ||
    activity.recordsTouched?.includes('LONGEST_MOVING_DURATION') === true,
  fitnessActivityId: post?.fitnessActivityId ?? null,
});

const HERO_SPORTS = ['run', 'ride', 'walk', 'swim'] as const;
/** A sport leads a week when it takes so much of its time. */
const DOMINANT_SHARE = 0.6;
const HERO_WEEKS = 5;
const USUAL_WEEKS = 4;

export const measuresDistance = (sport: Sport): sport is Exclude<Sport, 'other'> => sport !== 'other';

/** The plan that somebody follows, else the sport that they do most, else all their time. The newest week comes first. */
export function chooseHero(followsPlan: boolean, weeks: readonly (readonly WeekEntry[])[]): WeekHero {
  if (followsPlan) return { mode: 'plan', sport: 'run' };
  const entries = weeks.slice(0, HERO_WEEKS).flat();
  const timeOf = (sport?: Sport) =>
    entries.reduce((sum, entry) => sum + (!sport || entry.sport === sport ? entry.movingSec : 0), 0);
  const total = timeOf();
  const leader = HERO_SPORTS.reduce((best, sport) => (timeOf(sport) > timeOf(best) ? sport : best));
  return total === 0 || timeOf(leader) / total >= DOMINANT_SHARE
    ? { mode: 'distance', sport: leader }
    : { mode: 'time', sport: 'all' };
}

/** What an entry adds to its week: metres, or seconds. */
export function amountOf({ sport, distanceM, movingSec }: WeekEntry, hero: WeekHero): number {
  if (hero.sport !== 'all' && hero.sport !== sport) return 0;
  return Math.max(0, hero.mode === 'distance' ? distanceM : movingSec);
}

export const sumOf = (entries: readonly WeekEntry[], hero: WeekHero) =>
  entries.reduce((sum, entry) => sum + amountOf(entry, hero), 0);

/** The average of the last weeks, without the current one. Null before there is one. */
export function usualWeek(weeks: readonly (readonly WeekEntry[])[], hero: WeekHero): number | null {
  const past = weeks.slice(1, 1 + USUAL_WEEKS);
  const sum = past.reduce((total, week) => total + sumOf(week, hero), 0);
  return sum > 0 ? sum / past.length : null;
}

interface Planned {
  /** Of the run plan's run on this day. */
  minutes: number;
  done: boolean;
}

export interface WeekDay {
  date: string;
  when: 'past' | 'today' | 'future';
  /** In the hero's measure. */
  total: number;
  shares: { sport: Sport; value: number }[];
  /** What the measure leaves out. */
  others: Sport[];
  planned: Planned | null;
  hasRecord: boolean;
}

/** The days of a week with what was done on each. */
export function toWeekDays(
  dates: readonly string[],
  today: string,
  entries: readonly WeekEntry[],
  hero: WeekHero,
  plannedMinutes: ReadonlyMap<string, number>,
): WeekDay[] {
  const byDay = groupBy(entries, ({ startMs }) => toLocalYmd(new Date(startMs)));
  return dates.map((date) => {
    const done = byDay.get(date) ?? [];
    const counted = done.filter((entry) => amountOf(entry, hero) > 0);
    const shares = [...groupBy(counted, ({ sport }) => sport)].map(([sport, some]) => ({
      sport,
      value: sumOf(some, hero),
    }));
    const minutes = plannedMinutes.get(date);
    return {
      date,
      when: date < today ? 'past' : date === today ? 'today' : 'future',
      total: sumOf(done, hero),
      shares,
      others: done.filter((entry) => !counted.includes(entry)).map(({ sport }) => sport),
      planned: minutes === undefined ? null : { minutes, done: done.some(({ sport }) => sport === 'run') },
      hasRecord: done.some(({ hasRecord }) => hasRecord),
    };
  });
}

interface Segment {
  value: number;
  colors: readonly [string, string];
}

/** How a day is drawn. */
export type DayCell = { dots: string[] } & (
  | { kind: 'done'; segments: Segment[]; isRecord: boolean }
  | { kind: 'missed' | 'planned'; plannedSec: number }
  | { kind: 'future' | 'today' | 'blank' | 'rest' }
);

export function toDayCell({ when, shares, others, planned, hasRecord }: WeekDay): DayCell {
  const dots = others.map((sport) => SPORTS[sport].ramp[1]);
  const segments = shares.map(({ sport, value }) => ({ value, colors: SPORTS[sport].ramp }));
  if (planned) {
    const plannedSec = planned.minutes * 60;
    if (!planned.done) return { kind: when === 'past' ? 'missed' : 'planned', plannedSec, dots };
    const whole = [{ value: plannedSec, colors: SPORTS.run.ramp }];
    return { kind: 'done', segments: segments.length > 0 ? segments : whole, isRecord: false, dots };
  }
  if (segments.length > 0) return { kind: 'done', segments, isRecord: hasRecord, dots };
  if (when !== 'past') return { kind: when, dots };
  return { kind: dots.length > 0 ? 'blank' : 'rest', dots };
}

/** "45m", "1h", "1h 20m" */
export function formatActiveTime(seconds: number): string {
  const minutes = Math.round(Math.max(0, seconds) / 60);
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return [hours > 0 && `${hours}h`, (rest > 0 || hours === 0) && `${rest}m`].filter(Boolean).join(' ');
}

/** A day's or a week's amount: "5.3" of a distance, whose unit stands beside it. */
export const amountLabel = (amount: number, mode: WeekHero['mode'], units: MeasurementSystem): string =>
  mode === 'distance' ? String(roundTo(distanceValue(amount, units), 1)) : formatActiveTime(amount);

const LEAST_RATED_M = 50;

/** How fast it was: rides as a speed, runs and walks as a pace, all else not at all. */
export function rateLabel(
  sport: Sport,
  metres: number,
  seconds: number,
  units: MeasurementSystem,
): Phrase | null {
  if (metres < LEAST_RATED_M || seconds <= 0) return null;
  if (sport === 'ride') {
    const speed = speedForUnits(speedKmh(metres, seconds), units);
    return withUnit(speed.toFixed(1), speedUnitLabel(units));
  }
  if (sport !== 'run' && sport !== 'walk') return null;
  return withUnit(formatPace(paceForUnits(paceSecPerKm(metres, seconds), units)), paceUnitLabel(units));
}

/** "5.0 km". Null for a way too short to tell. */
export const distanceText = (metres: number, units: MeasurementSystem): Phrase | null =>
  metres < LEAST_RATED_M ? null : withUnit(distanceValue(metres, units).toFixed(1), distanceUnitLabel(units));

const withUnit = (value: string, unit: Phrase) => phrase('{value} {unit}', { value, unit });
