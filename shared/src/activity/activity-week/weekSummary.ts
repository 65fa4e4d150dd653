import { phrase, type Phrase } from '../../localization/phrase.ts';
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
} from '../runFigures.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import { groupBy } from '../../utils/groupBy.ts';
import { toLocalYmd } from '../../utils/localDay.ts';
import type { PastActivity } from '../pastActivities.ts';
import { shownRecords } from '../recordPhrase.ts';
import { type Sport, sportForActivityType, SPORTS } from '../sports.ts';
import { amountOf, sumOf, type WeekEntry, type WeekHero } from './weekHero.ts';

export const toWeekEntry = ({ key, activity, unsent }: PastActivity): WeekEntry => ({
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
  fitnessActivityId: unsent ? null : activity.fitnessActivityId,
});

/** The run plan's run on a day. */
export interface PlannedRun {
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
  planned: PlannedRun | null;
  hasRecord: boolean;
}

/** The days of a week with what was done on each. */
export function toWeekDays(
  dates: readonly string[],
  today: string,
  entries: readonly WeekEntry[],
  hero: WeekHero,
  planned: ReadonlyMap<string, PlannedRun>,
): WeekDay[] {
  const byDay = groupBy(entries, ({ startMs }) => toLocalYmd(new Date(startMs)));
  return dates.map((date) => {
    const done = byDay.get(date) ?? [];
    const counted = done.filter((entry) => amountOf(entry, hero) > 0);
    const shares = [...groupBy(counted, ({ sport }) => sport)].map(([sport, some]) => ({
      sport,
      value: sumOf(some, hero),
    }));
    const run = planned.get(date);
    return {
      date,
      when: date < today ? 'past' : date === today ? 'today' : 'future',
      total: sumOf(done, hero),
      shares,
      others: done.filter((entry) => !counted.includes(entry)).map(({ sport }) => sport),
      // Whoever runs on that day without the coach has run, too.
      planned: run ? { ...run, done: run.done || done.some(({ sport }) => sport === 'run') } : null,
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

/** The week's own amount. Beside a run, "40m" would be metres. */
export const weekAmountLabel = (amount: number, mode: WeekHero['mode'], units: MeasurementSystem): string => {
  const minutes = Math.round(amount / 60);
  return mode !== 'distance' && minutes < 60 ? `${minutes} min` : amountLabel(amount, mode, units);
};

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
