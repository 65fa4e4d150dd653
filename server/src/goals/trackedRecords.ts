import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import {
  recordOfActivity,
  recordOfSteps,
  recordOfWorkout,
  recordsOfFood,
} from '@corvanta/shared/src/goals/trackedRecords';
import type { TrackedRecord } from '@corvanta/shared/src/goals/trackedValues';
import type { DailyActivity } from '@corvanta/shared/src/health/DailyActivity';
import type { DiaryEntry } from '@corvanta/shared/src/nutrition/DiaryEntry';
import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { readWorkout } from '@corvanta/shared/src/workout/readWorkout';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { openActivityRows } from '../activities/activityRows.ts';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../oncePerServer.ts';
import { openSyncRows } from '../sync/syncRows.ts';

export type TrackedSource = TrackedRecord['source'];

const STARTED_AT = "coalesce(payload ->> 'workoutLogStartedAt', payload ->> 'workoutLogEndedAt')";
const IS_FINISHED =
  "table_name = 'workouts' AND NOT is_deleted AND payload ->> 'workoutLogEndedAt' IS NOT NULL";

export const trackedRecordsSchema = `
  CREATE INDEX IF NOT EXISTS finished_workouts_by_start ON sync_rows (user_id, ${STARTED_AT}) WHERE ${IS_FINISHED};`;

const toWorkoutRecord = (text: string) => recordOfWorkout(readWorkout(JSON.parse(text) as Workout));

const toRecords: Record<TrackedSource, (text: string) => Pick<TrackedRecord, 'day'>[]> = {
  WORKOUT: toWorkoutRecord,
  STEPS: (text) => recordOfSteps(JSON.parse(text) as DailyActivity),
  NUTRITION: (text) => [{ day: (JSON.parse(text) as DiaryEntry).entryDate }],
  ACTIVITY: (text) => [recordOfActivity(JSON.parse(text) as FitnessActivity)],
};

/** The days for which a stored record counts: none for a workout that isn't finished. */
export const daysOf = (source: TrackedSource, text: string): string[] =>
  toRecords[source](text).map(({ day }) => day);

/** What people have recorded, as goals count it. */
export const openTrackedRecords = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const activities = openActivityRows(context);
  const workoutsBetween = context.database.prepare(
    `SELECT payload FROM sync_rows WHERE user_id = ? AND ${IS_FINISHED} AND ${STARTED_AT} BETWEEN ? AND ?`,
  );

  const listDay = (userId: string, day: string) =>
    // A day begins at another instant in each time zone, and the record itself says on which it counts.
    workoutsBetween
      .all(userId, addDaysYmd(day, -1), addDaysYmd(day, 2))
      .flatMap(({ payload }) => toWorkoutRecord(String(payload)))
      .filter((record) => record.day === day);

  const readers: Record<TrackedSource, (userId: string, days?: readonly string[]) => TrackedRecord[]> = {
    WORKOUT: (userId, days) =>
      days
        ? days.flatMap((day) => listDay(userId, day))
        : rows.readAll(userId, 'workouts').flatMap((log) => recordOfWorkout(readWorkout(log))),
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
    ACTIVITY: (userId, days) =>
      (days
        ? days.flatMap((day) =>
            activities.readAll(userId, parseYmd(day).getTime(), parseYmd(addDaysYmd(day, 1)).getTime()),
          )
        : activities.readAll(userId)
      ).map(recordOfActivity),
  };

  return {
    /** All of them, or those of some days. */
    read: (userId: string, source: TrackedSource, days?: ReadonlySet<string>): TrackedRecord[] =>
      readers[source](userId, days && [...days]),
  };
});
