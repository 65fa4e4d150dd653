import { database } from './database';
import { sortBy, take } from './record/clauses';
import { localSchema } from './schema';
import { readLastPull } from './sync/pull/pullChanges';
import { getWorkoutProgramSyncStats } from './programs/workoutPrograms';
import { getLocalWorkoutSyncStats } from './workouts/workoutStats';

const RECENT_EXERCISES = 5;

/** What the device holds, counted: exercises, workouts, programs, and what still waits to be sent. */
export async function readDeviceFigures() {
  const [[exercises], statuses, [progress], [userData], lastPull, workouts, programs, recent] =
    await Promise.all([
      database.fetchRaw<{ total: number; published: number; owned: number }>(`
        SELECT count(*) AS total,
          count(*) FILTER (WHERE published_status = 'PUBLISHED') AS published,
          count(*) FILTER (WHERE owner_user_id <> '') AS owned
        FROM exercises`),
      database.fetchRaw<{ status: string; count: number }>(`
        SELECT published_status AS status, count(*) AS count FROM exercises
        GROUP BY published_status ORDER BY count DESC`),
      database.fetchRaw<{ total: number; pending: number }>(`
        SELECT count(*) FILTER (WHERE deleted_at = 0) AS total,
          count(*) FILTER (WHERE local_sync_status <> 'synced') AS pending
        FROM user_program_progress`),
      database.fetchRaw<{ total: number }>('SELECT count(*) AS total FROM exercise_user_data'),
      readLastPull(),
      getLocalWorkoutSyncStats(),
      getWorkoutProgramSyncStats(),
      database.get('exercises').query(sortBy('updated_at', 'desc'), take(RECENT_EXERCISES)).fetch(),
    ]);
  return {
    schemaVersion: localSchema.version,
    exercises: { total: 0, published: 0, owned: 0, ...exercises, statuses, recent },
    progress: { total: 0, pending: 0, ...progress },
    exerciseUserData: userData?.total ?? 0,
    lastPull,
    workouts,
    programs,
  };
}

export type DeviceFigures = Awaited<ReturnType<typeof readDeviceFigures>>;
