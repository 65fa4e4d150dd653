import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { recordOfSteps, recordsOfFood } from '@corvanta/shared/src/goals/trackedRecords';
import {
  type TrackedRecord,
  trackedValues,
  withTrackedValues,
} from '@corvanta/shared/src/goals/trackedValues';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { LocalDailyActivityDetail } from '#/db/dailyActivities';
import type { FinishedLog } from '#/db/workouts/localWorkouts';

export type GoalDays = ReadonlyMap<string, readonly LoggedDay[]>;

/** What this device knows that goals fill themselves from. What no goal counts may be missing. */
export interface TrackedSources {
  logs?: readonly FinishedLog[] | undefined;
  walked?: readonly LocalDailyActivityDetail[] | undefined;
  eaten?: readonly DiaryEntry[] | undefined;
}

/** Anything older has been counted by the server. */
const DAYS_BACK = 31;
export const firstTrackedDay = (today: string) => addDaysYmd(today, -DAYS_BACK);

export const fillsFrom = (goals: readonly GoalInstance[], source: GoalInstance['trackingSource']) =>
  goals.some(({ trackingSource }) => trackingSource === source);

export const toTrackedRecords = ({ logs, walked, eaten }: TrackedSources, today: string): TrackedRecord[] => {
  const from = firstTrackedDay(today);
  return [
    ...(logs ?? []).map(recordOfLog),
    ...(walked ?? []).flatMap(({ activity }) => recordOfSteps(activity)),
    ...recordsOfFood(eaten ?? [], null),
  ].filter(({ day }) => day >= from);
};

/** How much was lifted and how long it took is left to the server. */
const recordOfLog = ({ workoutId, endedAtMs }: FinishedLog): TrackedRecord => ({
  source: 'WORKOUT',
  id: workoutId,
  day: toLocalYmd(new Date(endedAtMs)),
  amounts: { COUNT: 1 },
});

/** What was logged, and what goals that fill themselves have got from the device since the server last counted. */
export function withTracked(
  days: GoalDays,
  goals: readonly GoalInstance[],
  records: readonly TrackedRecord[],
): GoalDays {
  if (records.length === 0) return days;
  const counted = new Map(days);
  for (const goal of goals) {
    const own = trackedValues(goal, records);
    const told = days.get(goal.goalInstanceId) ?? [];
    if (own.length > 0) counted.set(goal.goalInstanceId, withTrackedValues(told, own));
  }
  return counted;
}
