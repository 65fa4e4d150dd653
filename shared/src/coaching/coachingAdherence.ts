import type { GoalInstance } from '../goals/GoalInstance.ts';
import type { GoalProgressEntry } from '../goals/GoalProgressEntry.ts';
import { valuesByDay, type DayValues } from '../goals/goalMath.ts';
import { goalPracticeDays, isPracticeDay } from '../goals/practiceDays.ts';
import { activeProgramTimeOff, type TimeOffPeriod } from '../training/programs/programTimeOff.ts';
import { addDaysYmd, daysBetween } from '../utils/localDay.ts';
import type { CoachingStanding } from './CoachingRecords.ts';
import { mondayOf } from '../utils/weekStartIso.ts';

/** A coach's goal among those of a client. */
export interface CoachedGoal extends GoalInstance {
  isCoachAssigned: true;
  /** Whether it tells how well the client keeps to the plan. */
  countsTowardAdherence?: boolean;
}

export interface ScoredGoal {
  goal: GoalInstance & { countsTowardAdherence?: boolean };
  entries: readonly GoalProgressEntry[];
}

const WEEK = 7;
const ON_TRACK = 80;
const ATTENTION = 50;

/**
 * How much of each counted goal's target was reached, none above 100 %, averaged: adherence in the current week, pace in
 * the last seven full days. A goal counts once it has stood for a week, and nothing is due on days off.
 */
export function coachingStanding(
  goals: readonly ScoredGoal[],
  today: string,
  timeOff: readonly TimeOffPeriod[] = [],
): CoachingStanding {
  const counted = countedGoals(goals, today, timeOff);
  const monday = mondayOf(today);
  const adherence = mean(counted.flatMap((one) => shareOf(one, monday, today, today) ?? []));
  const pace = mean(
    counted.flatMap((one) => shareOf(one, addDaysYmd(today, -WEEK), addDaysYmd(today, -1), today) ?? []),
  );
  return {
    ...(adherence !== undefined && { adherencePercent: adherence }),
    ...(pace !== undefined && { pacePercent: pace }),
    // Whoever is on a break needs nobody.
    ...(pace !== undefined && !isOff(timeOff, today) && { adherenceStatus: toStatus(pace) }),
  };
}

/** What each of the last seven full days came to, from 0 to 100, for those goals that are kept every day. */
export function coachingTrend(
  goals: readonly ScoredGoal[],
  today: string,
  timeOff: readonly TimeOffPeriod[] = [],
): number[] {
  const daily = countedGoals(goals, today, timeOff).filter(({ goal }) => goal.cadence === 'DAILY');
  return Array.from({ length: WEEK }, (_none, index) => addDaysYmd(today, index - WEEK)).flatMap(
    (day) => mean(daily.flatMap((one) => shareOf(one, day, day, today) ?? [])) ?? [],
  );
}

interface Counted extends ScoredGoal {
  values: DayValues;
  timeOff: readonly TimeOffPeriod[];
}

const isOff = (periods: readonly TimeOffPeriod[], day: string) =>
  activeProgramTimeOff({ periods: [...periods] }, day) !== undefined;

const countedGoals = (
  goals: readonly ScoredGoal[],
  today: string,
  timeOff: readonly TimeOffPeriod[],
): Counted[] =>
  goals.flatMap((one) => {
    const { isCoachAssigned, countsTowardAdherence = true, startDate, endDate } = one.goal;
    const isCounted =
      isCoachAssigned === true &&
      countsTowardAdherence &&
      (!endDate || endDate >= today) &&
      (!startDate || daysBetween(startDate, today) >= WEEK);
    return isCounted ? { ...one, values: valuesByDay(one.entries), timeOff } : [];
  });

/** Undefined when nothing was due in these days. */
function shareOf(
  { goal, values, timeOff }: Counted,
  from: string,
  to: string,
  today: string,
): number | undefined {
  const days = Array.from({ length: daysBetween(from, to) + 1 }, (_none, index) => addDaysYmd(from, index));
  const target = goal.measurementType === 'CHECKBOX' ? 1 : goal.target && goal.target > 0 ? goal.target : 1;
  const toShare = (value: number) => Math.min(1, value / target) * 100;
  if (goal.cadence !== 'DAILY') {
    const sum = days.reduce((total, day) => total + (values.get(day) ?? 0), 0);
    // A week that has only begun tells nothing yet, nor does one without all its days.
    const isEarly = sum === 0 && from === today;
    return isEarly || days.some((day) => isOff(timeOff, day)) ? undefined : toShare(sum);
  }
  const practised = goalPracticeDays(goal);
  const shares = days.flatMap((day) => {
    const share = toShare(values.get(day) ?? 0);
    // Today isn't over: it counts only once it is reached.
    const isDue = isPracticeDay(practised, day) && !isOff(timeOff, day) && (day !== today || share === 100);
    return isDue ? share : [];
  });
  return mean(shares);
}

const toStatus = (pace: number) =>
  pace >= ON_TRACK ? 'ON_TRACK' : pace >= ATTENTION ? 'ATTENTION' : 'ISSUES';

const mean = (values: readonly number[]): number | undefined =>
  values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;
