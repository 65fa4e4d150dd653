import type { GoalCadenceEnum } from '../api/valueSets/goalCadenceEnum.generated.ts';
import type { GoalMeasurementTypeEnum } from '../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import { clamp } from '../utils/clamp.ts';
import { addDaysYmd, parseYmd, toLocalYmd } from '../utils/localDay.ts';
import { type MondayFirst, mondayFirst, mondayFirstOf } from '../utils/weekday.ts';
import type { GoalInstance } from './GoalInstance.ts';
import type { LoggedDay } from './GoalProgressEntry.ts';
import { goalPracticeDays, isPracticeDay } from './practiceDays.ts';

/** The first day, and the first one after the last. */
export interface PeriodWindow {
  start: string;
  end: string;
}

/** A goal's values by their day, YYYY-MM-DD. */
export type DayValues = ReadonlyMap<string, number>;

/** The period that holds a day. Weeks begin on Monday here, whatever the person's calendar does. */
export function periodWindow(cadence: GoalCadenceEnum, day: string): PeriodWindow {
  const date = parseYmd(day);
  switch (cadence) {
    case 'DAILY':
      return { start: day, end: addDaysYmd(day, 1) };
    case 'WEEKLY': {
      const start = addDaysYmd(day, 0 - mondayFirstOf(date));
      return { start, end: addDaysYmd(start, 7) };
    }
    case 'MONTHLY':
      return {
        start: toLocalYmd(new Date(date.getFullYear(), date.getMonth(), 1)),
        end: toLocalYmd(new Date(date.getFullYear(), date.getMonth() + 1, 1)),
      };
    case 'TOTAL':
      return { start: '0000-01-01', end: addDaysYmd(day, 1) };
  }
}

export function isComplete(
  type: GoalMeasurementTypeEnum,
  target: number | null | undefined,
  periodValue: number,
  todayValue: number,
): boolean {
  const wanted = target && target > 0 ? target : null;
  switch (type) {
    case 'CHECKBOX':
    case 'STAR_RATING':
    case 'EMOJI_CHOICE':
      return todayValue > 0;
    case 'COUNTDOWN_TIMER':
      return wanted ? todayValue >= wanted : todayValue > 0;
    case 'GOAL_COUNT':
      return wanted ? periodValue >= wanted : periodValue > 0;
    case 'COUNTER':
      return periodValue > 0;
  }
}

/**
 * Adds up a day's automatic entries and its newest manual one. Two devices may each have logged the day by hand before
 * they met, and five glasses must not become ten.
 */
export function valuesByDay(entries: readonly LoggedDay[]): DayValues {
  const known = addedUp.get(entries);
  if (known) return known;
  const values = addUp(entries);
  addedUp.set(entries, values);
  return values;
}

/** Years of days are added up once, whoever asks for them. */
const addedUp = new WeakMap<readonly LoggedDay[], DayValues>();

function addUp(entries: readonly LoggedDay[]): DayValues {
  const manual = new Map<string, LoggedDay>();
  const values = new Map<string, number>();
  for (const entry of entries) {
    const day = entry.entryDate.slice(0, 10);
    if (entry.sourceKey) {
      values.set(day, (values.get(day) ?? 0) + entry.value);
      continue;
    }
    const known = manual.get(day);
    if (!known || (entry.loggedAt ?? '') > (known.loggedAt ?? '')) manual.set(day, entry);
  }
  for (const [day, { value }] of manual) values.set(day, (values.get(day) ?? 0) + value);
  return values;
}

/** The same of a member of a shared goal, as the server tells it. */
export const dayValuesToMap = (
  days: readonly { date: string; value: number }[] | null | undefined,
): DayValues => new Map((days ?? []).map(({ date, value }) => [date.slice(0, 10), value]));

export interface GoalSummary {
  todayValue: number;
  periodValue: number;
  total: number;
  daysLogged: number;
  /** Practice days in a row. An open today doesn't end it. */
  streak: number;
  /** 0 to 1, or null without a target. */
  periodProgress: number | null;
  complete: boolean;
  dayOff: boolean;
}

type Summed = Pick<
  GoalInstance,
  'measurementType' | 'cadence' | 'target' | 'trackingSource' | 'trackingConfig'
>;

/** How a goal stands on a day. */
export const summarizeGoal = (goal: Summed, entries: readonly LoggedDay[], day: string) =>
  summarizeDayValues(goal, valuesByDay(entries), day);

export function summarizeDayValues(goal: Summed, values: DayValues, day: string): GoalSummary {
  let [total, daysLogged] = [0, 0];
  for (const value of values.values()) {
    total += value;
    if (value > 0) daysLogged += 1;
  }
  const periodValue = valueOfPeriod(goal, values, day);
  const todayValue = values.get(day) ?? 0;
  const { target } = goal;
  const days = goalPracticeDays(goal);
  return {
    todayValue,
    periodValue,
    total,
    daysLogged,
    streak: streakUntil(day, values, days),
    periodProgress: target && target > 0 ? clamp(periodValue / target, 0, 1) : null,
    complete: isComplete(goal.measurementType, target, periodValue, todayValue),
    dayOff: !isPracticeDay(days, day),
  };
}

/** The same as `complete` in a goal's summary, without the rest, which takes longer. */
export function isGoalComplete(goal: Summed, entries: readonly LoggedDay[], day: string): boolean {
  const values = valuesByDay(entries);
  const periodValue = valueOfPeriod(goal, values, day);
  return isComplete(goal.measurementType, goal.target, periodValue, values.get(day) ?? 0);
}

function valueOfPeriod({ cadence }: Summed, values: DayValues, day: string): number {
  if (cadence === 'DAILY') return values.get(day) ?? 0;
  const { start, end } = periodWindow(cadence, day);
  let sum = 0;
  for (const [date, value] of values) if (date >= start && date < end) sum += value;
  return sum;
}

const LONGEST_STREAK = 3660;
const DAY_MS = 86_400_000;

function streakUntil(day: string, values: DayValues, practised: readonly MondayFirst[]): number {
  const weekday = mondayFirstOf(parseYmd(day));
  let streak = 0;
  for (let back = 0; back < LONGEST_STREAK; back += 1) {
    if (!practised.includes(mondayFirst(weekday - back))) continue;
    if ((values.get(dayBefore(day, back)) ?? 0) > 0) streak += 1;
    else if (back > 0) break;
  }
  return streak;
}

/** The days before the one that was asked about last: thirty goals go back through the same years. */
let lately = { day: '', before: [] as string[] };

function dayBefore(day: string, back: number): string {
  if (lately.day !== day) lately = { day, before: [] };
  return (lately.before[back] ??= new Date(Date.parse(day) - back * DAY_MS).toISOString().slice(0, 10));
}

/** What a tap on a pip makes of a value: that many, or one less when it was the last. */
export const nextPipValue = (value: number, index: number) => (value === index + 1 ? index : index + 1);
