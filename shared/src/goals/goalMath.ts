import type { GoalCadenceEnum } from '../api/valueSets/goalCadenceEnum.generated.ts';
import type { GoalMeasurementTypeEnum } from '../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import { clamp } from '../utils/clamp.ts';
import { addDaysYmd, parseYmd, toLocalYmd } from '../utils/localDay.ts';
import { mondayFirstOf } from '../utils/weekday.ts';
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
  const { start, end } = periodWindow(goal.cadence, day);
  let [periodValue, total, daysLogged] = [0, 0, 0];
  for (const [date, value] of values) {
    total += value;
    if (value > 0) daysLogged += 1;
    if (date >= start && date < end) periodValue += value;
  }
  const todayValue = values.get(day) ?? 0;
  const { target } = goal;
  const days = goalPracticeDays(goal);
  return {
    todayValue,
    periodValue,
    total,
    daysLogged,
    streak: streakUntil(day, values, (date) => isPracticeDay(days, date)),
    periodProgress: target && target > 0 ? clamp(periodValue / target, 0, 1) : null,
    complete: isComplete(goal.measurementType, target, periodValue, todayValue),
    dayOff: !isPracticeDay(days, day),
  };
}

const LONGEST_STREAK = 3660;

function streakUntil(day: string, values: DayValues, isPractised: (date: string) => boolean): number {
  let streak = 0;
  let date = day;
  for (let back = 0; back < LONGEST_STREAK; back += 1) {
    if (isPractised(date)) {
      if ((values.get(date) ?? 0) > 0) streak += 1;
      else if (date !== day) break;
    }
    date = addDaysYmd(date, -1);
  }
  return streak;
}

/** What a tap on a pip makes of a value: that many, or one less when it was the last. */
export const nextPipValue = (value: number, index: number) => (value === index + 1 ? index : index + 1);
