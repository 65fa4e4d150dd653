import { database } from '../database';

/** Changes with every finished log that is added, changed or removed, once the server has it. */
export async function getSyncedLogsVersion(): Promise<string> {
  const [row] = await database.fetchRaw<{ version: string }>(
    `SELECT printf('%d:%d', count(*), sum(updated_at)) AS version FROM workouts
     WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at > 0 AND local_sync_status = 'synced'`,
  );
  return row?.version ?? '';
}
