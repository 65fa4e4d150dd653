import { database } from '../database';

/** When each finished workout ended, without reading the workouts themselves. */
export async function getWorkoutEndTimes(): Promise<number[]> {
  const rows = await database.fetchRaw<{ endedAt: number }>(`
    SELECT workout_log_ended_at AS endedAt FROM workouts
    WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at > 0`);
  return rows.map(({ endedAt }) => endedAt);
}

export interface LocalWorkoutSyncStats {
  /** Live rows; the pending ones below include tombstones. */
  total: number;
  activeLogs: number;
  pendingCreate: number;
  pendingUpdate: number;
  pendingDelete: number;
}

export async function getLocalWorkoutSyncStats(): Promise<LocalWorkoutSyncStats> {
  const [counts] = await database.fetchRaw<LocalWorkoutSyncStats>(`
    SELECT
      count(*) FILTER (WHERE deleted_at = 0) AS total,
      count(*) FILTER (WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at = 0) AS activeLogs,
      count(*) FILTER (WHERE local_sync_status = 'pending_create') AS pendingCreate,
      count(*) FILTER (WHERE local_sync_status = 'pending_update') AS pendingUpdate,
      count(*) FILTER (WHERE local_sync_status = 'pending_delete') AS pendingDelete
    FROM workouts`);
  return counts ?? { total: 0, activeLogs: 0, pendingCreate: 0, pendingUpdate: 0, pendingDelete: 0 };
}
