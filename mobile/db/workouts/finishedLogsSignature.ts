import { database } from '../database';

/**
 * Changes whenever a finished log comes, goes or changes. The sum of all update times also tells of a set that was
 * corrected in an old one.
 */
export async function readFinishedLogsSignature(): Promise<string> {
  const [row] = await database.fetchRaw<{ signature: string }>(
    `SELECT printf('%d:%d:%d', count(*), max(workout_log_ended_at), sum(updated_at)) AS signature FROM workouts
     WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at > 0`,
  );
  return row?.signature ?? '';
}
