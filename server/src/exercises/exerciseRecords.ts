import type { ExerciseUserData } from '@corvanta/shared/src/exercises/ExerciseUserData';
import { getLogRecords } from '@corvanta/shared/src/exercises/getLogRecords';
import { mergePersonalBestData, type PersonalBestData } from '@corvanta/shared/src/exercises/personalBests';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import type { ServerContext } from '../context.ts';
import { openSyncRows } from '../sync/syncRows.ts';

export const exerciseRecordsSchema = `
  CREATE TABLE IF NOT EXISTS exercise_log_records (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    workout_id TEXT NOT NULL,
    exercise_code TEXT NOT NULL,
    ended_at TEXT NOT NULL,
    records TEXT NOT NULL,
    PRIMARY KEY (user_id, exercise_code, workout_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS exercise_log_records_by_log ON exercise_log_records (user_id, workout_id);
  CREATE INDEX IF NOT EXISTS exercise_log_records_by_month
    ON exercise_log_records (user_id, exercise_code, substr(ended_at, 1, 7), ended_at);
  CREATE TABLE IF NOT EXISTS exercise_month_records (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    exercise_code TEXT NOT NULL,
    month TEXT NOT NULL,
    ended_at TEXT NOT NULL,
    records TEXT NOT NULL,
    PRIMARY KEY (user_id, exercise_code, month)
  ) STRICT;`;

/**
 * What people have achieved in each exercise, worked out from their finished logs. Each log's part is kept, and what the
 * parts of a month come to, so that a change reads its own months and not years of training.
 */
export function openExerciseRecords(context: ServerContext) {
  const { database } = context;
  const rows = openSyncRows(context);
  const partsOfLog = database.prepare(
    `SELECT exercise_code, substr(ended_at, 1, 7) AS month FROM exercise_log_records
     WHERE user_id = ? AND workout_id = ?`,
  );
  const forgetLog = database.prepare('DELETE FROM exercise_log_records WHERE user_id = ? AND workout_id = ?');
  const keepLog = database.prepare('INSERT INTO exercise_log_records VALUES (?, ?, ?, ?, ?)');
  const logsOfMonth = database.prepare(
    `SELECT ended_at, records FROM exercise_log_records
     WHERE user_id = ? AND exercise_code = ? AND substr(ended_at, 1, 7) = ? ORDER BY ended_at`,
  );
  const monthsWithLogs = database.prepare(
    `SELECT DISTINCT substr(ended_at, 1, 7) AS month FROM exercise_log_records
     WHERE user_id = ? AND exercise_code = ?`,
  );
  const forgetMonth = database.prepare(
    'DELETE FROM exercise_month_records WHERE user_id = ? AND exercise_code = ? AND month = ?',
  );
  const keepMonth = database.prepare('INSERT INTO exercise_month_records VALUES (?, ?, ?, ?, ?)');
  const monthsOfExercise = database.prepare(
    'SELECT ended_at, records FROM exercise_month_records WHERE user_id = ? AND exercise_code = ? ORDER BY month',
  );

  /** Devices send what they like: an end that is no text is none. */
  const findFinishedLog = (userId: string, workoutId: string): Workout | undefined => {
    const workout = rows.read(userId, 'workouts', workoutId);
    const endedAt: unknown = workout?.workoutLogEndedAt;
    return workout?.workoutType === 'Log' && endedAt && typeof endedAt === 'string' ? workout : undefined;
  };

  const readUserData = (userId: string, exerciseCode: string): ExerciseUserData =>
    rows.read(userId, 'exercise_user_data', exerciseCode) ?? { exerciseCode };

  /** Devices hear of it only when something is new. */
  const changeUserData = (userId: string, exerciseCode: string, change: Partial<ExerciseUserData>) => {
    const before = readUserData(userId, exerciseCode);
    const payload = JSON.stringify({ ...before, ...change });
    if (payload !== JSON.stringify(before)) rows.put(userId, 'exercise_user_data', exerciseCode, payload);
  };

  const addUpMonth = (userId: string, exerciseCode: string, month: string) => {
    forgetMonth.run(userId, exerciseCode, month);
    const { endedAt, records } = addUp(logsOfMonth.all(userId, exerciseCode, month));
    if (endedAt !== null) keepMonth.run(userId, exerciseCode, month, endedAt, JSON.stringify(records));
  };

  const addUpExercise = (userId: string, exerciseCode: string, changedMonths: Iterable<string>) => {
    const isAddedUp = monthsOfExercise.get(userId, exerciseCode) !== undefined;
    const months = isAddedUp
      ? changedMonths
      : monthsWithLogs.all(userId, exerciseCode).map(({ month }) => String(month));
    for (const month of months) addUpMonth(userId, exerciseCode, month);
    const { endedAt, records } = addUp(monthsOfExercise.all(userId, exerciseCode));
    changeUserData(userId, exerciseCode, { lastCompletedAt: endedAt, personalBestData: records });
  };

  return {
    readUserData,
    changeUserData,

    /** To be called after logs were stored or deleted, whoever did it. */
    followLogs(userId: string, workoutIds: readonly string[]) {
      const changed = new Map<string, Set<string>>();
      const noteParts = (workoutId: string) => {
        for (const { exercise_code: code, month } of partsOfLog.all(userId, workoutId)) {
          const months = changed.get(String(code)) ?? new Set();
          changed.set(String(code), months.add(String(month)));
        }
      };
      for (const workoutId of workoutIds) {
        noteParts(workoutId);
        forgetLog.run(userId, workoutId);
        const log = findFinishedLog(userId, workoutId);
        for (const [code, records] of log ? getLogRecords(log) : []) {
          keepLog.run(userId, workoutId, code, log?.workoutLogEndedAt ?? '', JSON.stringify(records));
        }
        noteParts(workoutId);
      }
      for (const [code, months] of changed) addUpExercise(userId, code, months);
    },
  };
}

/** What several parts come to, given in the order of time. */
const addUp = (parts: readonly Record<string, unknown>[]) => ({
  endedAt: parts.length > 0 ? String(parts.at(-1)?.ended_at) : null,
  records: mergePersonalBestData(
    ...parts.map(({ records }) => JSON.parse(String(records)) as PersonalBestData | null),
  ),
});
