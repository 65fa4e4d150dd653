import { addDaysYmd, daysBetween, parseYmd, toLocalYmd } from '../utils/localDay.ts';
import { groupBy } from '../utils/groupBy.ts';
import { weekdayOf } from '../utils/weekday.ts';
import type { GoalInstance } from './GoalInstance.ts';
import { type DayValues, isComplete, periodWindow, valuesByDay } from './goalMath.ts';
import type { LoggedDay } from './GoalProgressEntry.ts';
import { goalPracticeDays, isPracticeDay } from './practiceDays.ts';

export const GOAL_RATE_DAYS = 28;
const WEEKS = 8;
const LONGEST_DAYS = 3660;

/**
 * One day of a goal. "logged" and "covered" are days of a week or month that reached its target, with and without a
 * value; "inactive" is a day that asks for nothing.
 */
export type GoalDayStatus = 'kept' | 'logged' | 'covered' | 'partial' | 'missed' | 'inactive';

export interface WeeklyTrendPoint {
  weekStart: string;
  kept: number;
  eligible: number;
  rate: number | null;
}

export const mondayOffset = weekdayOf;

/** A goal with its values, from its first day to its last until today. */
interface Active {
  goal: GoalInstance;
  values: DayValues;
  start: string;
  end: string;
  isPractised: (day: string) => boolean;
}

function activeSpan(goal: GoalInstance, entries: readonly LoggedDay[], today: string): Active {
  const values = valuesByDay(entries);
  const begun = goal.startDate ?? today;
  const days = goalPracticeDays(goal);
  return {
    goal,
    values,
    start: [...values.keys()].reduce((first, day) => (day < first ? day : first), begun),
    end: goal.endDate && goal.endDate < today ? goal.endDate : today,
    isPractised: (day) => isPracticeDay(days, day),
  };
}

/** Only a daily goal's target is meant for one day. */
const isKept = ({ measurementType, cadence, target }: GoalInstance, value: number) =>
  value > 0 && isComplete(measurementType, cadence === 'DAILY' ? target : null, value, value);

const isPeriodic = ({ cadence }: GoalInstance) => cadence === 'WEEKLY' || cadence === 'MONTHLY';

function forEachActiveDay(
  goals: readonly GoalInstance[],
  entries: readonly LoggedDay[],
  { from, today }: { from: string; today: string },
  visit: (day: string, isDone: boolean) => void,
) {
  const byGoal = groupBy(entries, ({ goalInstanceId }) => goalInstanceId);
  for (const goal of goals) {
    const span = activeSpan(goal, byGoal.get(goal.goalInstanceId) ?? [], today);
    let day = from > span.start ? from : span.start;
    for (let count = 0; day <= span.end && count < LONGEST_DAYS; count += 1) {
      if (span.isPractised(day)) visit(day, isKept(goal, span.values.get(day) ?? 0));
      day = addDaysYmd(day, 1);
    }
  }
}

const firstMonday = (today: string, weeks: number) =>
  addDaysYmd(today, 0 - mondayOffset(today) - 7 * (weeks - 1));

/** How many of the goals' days were kept, week by week, the present one last. */
export function computeWeeklyTrend(
  goals: readonly GoalInstance[],
  entries: readonly LoggedDay[],
  today: string,
  weeks = WEEKS,
): WeeklyTrendPoint[] {
  const from = firstMonday(today, weeks);
  const counts = Array.from({ length: weeks }, () => ({ kept: 0, eligible: 0 }));
  forEachActiveDay(goals, entries, { from, today }, (day, isDone) => {
    const week = counts[Math.floor(daysBetween(from, day) / 7)];
    if (!week) return;
    week.eligible += 1;
    if (isDone) week.kept += 1;
  });
  return counts.map(({ kept, eligible }, place) => ({
    weekStart: addDaysYmd(from, 7 * place),
    kept,
    eligible,
    rate: eligible > 0 ? kept / eligible : null,
  }));
}

/** How well each weekday is kept, from Monday, and which is the best. */
export function computeWeekdayConsistency(
  goals: readonly GoalInstance[],
  entries: readonly LoggedDay[],
  today: string,
  weeks = WEEKS,
): { rates: (number | null)[]; bestIndex: number | null } {
  const counts = Array.from({ length: 7 }, () => ({ kept: 0, eligible: 0 }));
  forEachActiveDay(goals, entries, { from: firstMonday(today, weeks), today }, (day, isDone) => {
    const weekday = counts[mondayOffset(day)];
    if (!weekday) return;
    weekday.eligible += 1;
    if (isDone) weekday.kept += 1;
  });
  const rates = counts.map(({ kept, eligible }) => (eligible > 0 ? kept / eligible : null));
  const best = Math.max(0, ...rates.map((rate) => rate ?? 0));
  return { rates, bestIndex: best > 0 ? rates.indexOf(best) : null };
}

/** Tells each day of a goal. A period is added up once. */
function createDayStatus(span: Active, today: string) {
  const { goal, values } = span;
  const periods = new Map<string, ReturnType<typeof periodState>>();
  return (day: string): GoalDayStatus => {
    const value = values.get(day) ?? 0;
    if (day < span.start || (goal.endDate && day > goal.endDate)) return 'inactive';
    if (isPeriodic(goal)) {
      const { start } = periodWindow(goal.cadence, day);
      const period = periods.get(start) ?? periodState(span, day, today);
      periods.set(start, period);
      if (period.isDone) return value > 0 ? 'logged' : 'covered';
      if (day > today) return 'inactive';
      if (value > 0) return 'partial';
      return period.isOver ? 'missed' : 'inactive';
    }
    if (day > span.end || (value <= 0 && !span.isPractised(day))) return 'inactive';
    if (isKept(goal, value)) return 'kept';
    return value > 0 ? 'partial' : 'missed';
  };
}

function periodState({ goal, values }: Active, day: string, today: string) {
  const { start, end } = periodWindow(goal.cadence, day);
  let total = 0;
  for (const [date, value] of values) if (date >= start && date < end) total += value;
  return {
    end,
    isDone: total > 0 && isComplete(goal.measurementType, goal.target, total, total),
    isOver: end <= today,
  };
}

/** For calendars, which ask about one day after another. */
export const createGoalDayStatus = (goal: GoalInstance, entries: readonly LoggedDay[], today: string) =>
  createDayStatus(activeSpan(goal, entries, today), today);

/** The calendar months up to today's, each with the empty cells before its first day. */
export function recentMonths(today: string, months = 2) {
  const now = parseYmd(today);
  return Array.from({ length: months }, (_value, place) => {
    const first = new Date(now.getFullYear(), now.getMonth() - (months - 1) + place, 1);
    const start = toLocalYmd(first);
    const length = new Date(first.getFullYear(), first.getMonth() + 1, 0).getDate();
    return { start, leading: mondayOffset(start), length };
  });
}

export const computeGoalMonthDots = (
  goal: GoalInstance,
  entries: readonly LoggedDay[],
  today: string,
  months = 2,
) => {
  const statusOf = createGoalDayStatus(goal, entries, today);
  return recentMonths(today, months).map(({ start, leading, length }) => ({
    start,
    leading,
    days: Array.from({ length }, (_value, place) => statusOf(addDaysYmd(start, place))),
  }));
};

/** The last days, today at the end. */
export function computeGoalRecentDays(
  goal: GoalInstance,
  entries: readonly LoggedDay[],
  today: string,
  days = GOAL_RATE_DAYS,
): GoalDayStatus[] {
  const statusOf = createGoalDayStatus(goal, entries, today);
  return Array.from({ length: days }, (_value, place) => statusOf(addDaysYmd(today, place - days + 1)));
}

/** The share of days, or of weeks and months, that were kept. An open one doesn't count yet. */
export function computeGoalKeptRate(
  goal: GoalInstance,
  entries: readonly LoggedDay[],
  today: string,
  days = GOAL_RATE_DAYS,
): number | null {
  const span = activeSpan(goal, entries, today);
  const from = addDaysYmd(today, 1 - days);
  let day = from > span.start ? from : span.start;
  let [kept, counted] = [0, 0];
  const count = (isDone: boolean, isOver: boolean) => {
    if (isDone) kept += 1;
    if (isDone || isOver) counted += 1;
  };
  while (day <= span.end) {
    if (isPeriodic(goal)) {
      const period = periodState(span, day, today);
      count(period.isDone, period.isOver);
      day = period.end;
    } else {
      if (span.isPractised(day)) count(isKept(goal, span.values.get(day) ?? 0), day < today);
      day = addDaysYmd(day, 1);
    }
  }
  return counted > 0 ? kept / counted : null;
}
