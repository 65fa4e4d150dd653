import {
  recordOfActivity,
  recordOfSteps,
  recordOfWorkout,
  recordsOfFood,
} from '@corvanta/shared/src/goals/trackedRecords';
import type { TrackedRecord } from '@corvanta/shared/src/goals/trackedValues';
import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { dayOfPerson } from '../account/dayOfPerson.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import { readStored } from '../activity/storedActivity.ts';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { openSyncRows } from '../sync/syncRows.ts';

export type TrackedSource = TrackedRecord['source'];

const ENDED_AT = "payload ->> 'workoutLogEndedAt'";
const IS_FINISHED =
  "table_name = 'workouts' AND NOT is_deleted AND payload ->> 'workoutLogEndedAt' IS NOT NULL";

export const trackedRecordsSchema = `
  DROP INDEX IF EXISTS finished_workouts_by_start;
  CREATE INDEX IF NOT EXISTS finished_workouts_by_end ON sync_rows (user_id, ${ENDED_AT}) WHERE ${IS_FINISHED};`;

type DayOf = (ms: number) => string;

const toWorkoutRecord = (text: string, dayOf: DayOf) =>
  recordOfWorkout(readWorkout(JSON.parse(text) as Workout), dayOf);

const toRecords: Record<TrackedSource, (text: string, dayOf: DayOf) => Pick<TrackedRecord, 'day'>[]> = {
  WORKOUT: toWorkoutRecord,
  STEPS: (text) => recordOfSteps(JSON.parse(text) as DailyActivity),
  NUTRITION: (text) => [{ day: (JSON.parse(text) as DiaryEntry).entryDate }],
  ACTIVITY: (text, dayOf) => [recordOfActivity(readStored(text), dayOf)],
};

/** The days for which a stored record counts: none for a workout that isn't finished. */
export const daysOf = (source: TrackedSource, text: string, dayOf: DayOf): string[] =>
  toRecords[source](text, dayOf).map(({ day }) => day);

/** What people have recorded, as goals count it. */
export const openTrackedRecords = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const activities = openActivityRows(context);
  const workoutsBetween = context.database.prepare(
    `SELECT payload FROM sync_rows WHERE user_id = ? AND ${IS_FINISHED} AND ${ENDED_AT} BETWEEN ? AND ?`,
  );

  /** A day begins at another instant in each time zone, so its neighbours are read as well. */
  const around = (day: string) => [addDaysYmd(day, -1), addDaysYmd(day, 2)] as const;

  const readers: Record<TrackedSource, (userId: string, days?: readonly string[]) => TrackedRecord[]> = {
    WORKOUT: (userId, days) => {
      const dayOf = dayOfPerson(context, userId);
      if (!days)
        return rows.readAll(userId, 'workouts').flatMap((log) => recordOfWorkout(readWorkout(log), dayOf));
      return days.flatMap((day) =>
        workoutsBetween
          .all(userId, ...around(day))
          .flatMap(({ payload }) => toWorkoutRecord(String(payload), dayOf))
          .filter((record) => record.day === day),
      );
    },
    STEPS: (userId, days) =>
      (days
        ? rows
            .listWith(userId, 'daily_activities', days)
            .map(({ payload }) => JSON.parse(payload) as DailyActivity)
        : rows.readAll(userId, 'daily_activities')
      ).flatMap(recordOfSteps),
    NUTRITION: (userId, days) =>
      recordsOfFood(
        days
          ? rows
              .listWith(userId, 'diary_entries', days)
              .map(({ payload }) => JSON.parse(payload) as DiaryEntry)
          : rows.readAll(userId, 'diary_entries'),
        rows.readAll(userId, 'nutrition_targets').find(({ isActive }) => isActive),
      ),
    ACTIVITY: (userId, days) => {
      const dayOf = dayOfPerson(context, userId);
      const toRecord = ({ whole, shown }: ReturnType<typeof activities.readBoth>[number]) => ({
        ...recordOfActivity(whole, dayOf),
        shownAmounts: recordOfActivity(shown, dayOf).amounts,
      });
      if (!days) return activities.readBoth(userId).map(toRecord);
      return days.flatMap((day) => {
        const [from, to] = around(day).map((one) => parseYmd(one).getTime());
        return activities
          .readBoth(userId, from, to)
          .map(toRecord)
          .filter((record) => record.day === day);
      });
    },
  };

  return {
    /** All of them, or those of some days. */
    read: (userId: string, source: TrackedSource, days?: ReadonlySet<string>): TrackedRecord[] =>
      readers[source](userId, days && [...days]),
  };
});
