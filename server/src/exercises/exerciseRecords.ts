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
  CREATE INDEX IF NOT EXISTS exercise_log_records_by_log ON exercise_log_records (user_id, workout_id);`;

/**
 * What people have achieved in each exercise, worked out from their finished logs. Each log's part is kept, so that a
 * change reads that log alone.
 */
export function openExerciseRecords(context: ServerContext) {
  const { database } = context;
  const rows = openSyncRows(context);
  const codesOfLog = database.prepare(
    'SELECT exercise_code FROM exercise_log_records WHERE user_id = ? AND workout_id = ?',
  );
  const forgetLog = database.prepare('DELETE FROM exercise_log_records WHERE user_id = ? AND workout_id = ?');
  const keepLog = database.prepare('INSERT INTO exercise_log_records VALUES (?, ?, ?, ?, ?)');
  const partsOfExercise = database.prepare(
    'SELECT ended_at, records FROM exercise_log_records WHERE user_id = ? AND exercise_code = ? ORDER BY ended_at',
  );

  const findFinishedLog = (userId: string, workoutId: string): Workout | undefined => {
    const workout = rows.read(userId, 'workouts', workoutId);
    return workout?.workoutType === 'Log' && workout.workoutLogEndedAt ? workout : undefined;
  };

  const readUserData = (userId: string, exerciseCode: string): ExerciseUserData =>
    rows.read(userId, 'exercise_user_data', exerciseCode) ?? { exerciseCode };

  /** Devices hear of it only when something is new. */
  const changeUserData = (userId: string, exerciseCode: string, change: Partial<ExerciseUserData>) => {
    const before = readUserData(userId, exerciseCode);
    const payload = JSON.stringify({ ...before, ...change });
    if (payload !== JSON.stringify(before)) rows.put(userId, 'exercise_user_data', exerciseCode, payload);
  };

  return {
    readUserData,
    changeUserData,

    /** To be called after logs were stored or deleted, whoever did it. */
    followLogs(userId: string, workoutIds: readonly string[]) {
      const changed = new Set<string>();
      for (const workoutId of workoutIds) {
        for (const { exercise_code: code } of codesOfLog.all(userId, workoutId)) changed.add(String(code));
        forgetLog.run(userId, workoutId);
        const log = findFinishedLog(userId, workoutId);
        for (const [code, records] of log ? getLogRecords(log) : []) {
          keepLog.run(userId, workoutId, code, log?.workoutLogEndedAt ?? '', JSON.stringify(records));
          changed.add(code);
        }
      }
      for (const code of changed) {
        const parts = partsOfExercise.all(userId, code);
        changeUserData(userId, code, {
          lastCompletedAt: parts.length > 0 ? String(parts.at(-1)?.ended_at) : null,
          personalBestData: mergePersonalBestData(
            ...parts.map(({ records }) => JSON.parse(String(records)) as PersonalBestData | null),
          ),
        });
      }
    },
  };
}
