import { compareServerIsoTimestamps } from '@corvanta/shared/src/sync/compareServerIsoTimestamps';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { database } from '../database';
import { prepareBatchUpdate, prepareSave, toSyncStatus, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';
import type { LocalSyncStatus } from '../sync/types';
import {
  getWorkoutRowsByIds,
  hydrateWorkoutRow,
  parsePayload,
  workoutRows,
  type WorkoutRow,
} from './workoutRow';

interface SaveOptions {
  /** Without one, the row waits to be pushed. */
  syncStatus?: LocalSyncStatus;
  /** When the workout was changed. The default is now. */
  updatedAt?: string;
  /** What the next push tells the server beside the record, such as "start". */
  syncAction?: string;
  /** With "synced": stores the record as it is, even over unsent changes. */
  force?: boolean;
}

export async function saveLocalWorkout(
  workout: Workout,
  { syncStatus, syncAction, force = false, updatedAt }: SaveOptions = {},
): Promise<void> {
  // A row without an id could never be pushed, and would block all others.
  const workoutId = workout.workoutId?.trim() || surroundings.newRecordId();
  await database.write(async () => {
    const row = (await getWorkoutRowsByIds([workoutId])).get(workoutId);
    const status = resolveLocalWriteSyncStatus(row, syncStatus);
    const isServerCopy = status === 'synced';
    if (isServerCopy && !force && row && toSyncStatus(row.localSyncStatus) !== 'synced') return;

    const record = { ...workout, workoutId, ...(syncAction !== undefined && { syncAction }) };
    const change = hydrateWorkoutRow(isServerCopy ? record : withLocalState(record, row, updatedAt), status);
    await database.batch([prepareSave(workoutRows, row, change)]);
  });
}

/** Changes a workout as it is stored at that moment. False when the device doesn't have it. */
export async function changeLocalWorkout(
  workoutId: string,
  change: (stored: Workout) => Workout,
): Promise<boolean> {
  return database.write(async () => {
    const row = (await getWorkoutRowsByIds([workoutId])).get(workoutId);
    const stored = row?.deletedAt === 0 && parsePayload(row);
    if (!row || !stored) return false;
    const record = withLocalState(change(stored), row);
    const status = resolveLocalWriteSyncStatus(row, undefined);
    await database.batch([prepareSave(workoutRows, row, hydrateWorkoutRow(record, status))]);
    return true;
  });
}

function resolveLocalWriteSyncStatus(
  row: WorkoutRow | undefined,
  requested: LocalSyncStatus | undefined,
): LocalSyncStatus {
  if (requested) return requested;
  return !row || toSyncStatus(row.localSyncStatus) === 'pending_create' ? 'pending_create' : 'pending_update';
}

/**
 * An open screen saves the record that it read earlier. Since then the row may have got a newer server version, or a
 * start that hasn't been pushed yet. Both are kept.
 */
function withLocalState(
  workout: Workout,
  row: WorkoutRow | undefined,
  updatedAt = new Date(surroundings.now()).toISOString(),
): Workout {
  const storedVersion = row && parsePayload(row)?.serverUpdatedAt;
  return {
    ...workout,
    updatedAt,
    serverUpdatedAt: laterVersion(workout.serverUpdatedAt, storedVersion),
    syncAction: workout.syncAction ?? (row?.syncAction || null),
  };
}

function laterVersion(a: string | null | undefined, b: string | null | undefined): string | null {
  if (!a || !b) return a || b || null;
  return compareServerIsoTimestamps(a, b) < 0 ? b : a;
}

/** The workout disappears here, and the next push deletes it on the server. */
export const markLocalWorkoutDeleted = (workoutId: string) => tombstoneWorkout(workoutId, 'pending_delete');

/** For a deletion that the server already has. */
export const markLocalWorkoutSyncedDeleted = (workoutId: string) => tombstoneWorkout(workoutId, 'synced');

async function tombstoneWorkout(workoutId: string, status: 'pending_delete' | 'synced'): Promise<void> {
  const id = workoutId.trim();
  if (!id) return;
  await database.write(async () => {
    const now = surroundings.now();
    const row = (await getWorkoutRowsByIds([id])).get(id);
    if (row) {
      // A change that is being pushed would create the workout at the server again.
      const isUnsent = toSyncStatus(row.localSyncStatus) !== 'synced';
      await database.batch([
        prepareBatchUpdate(row, (change) => {
          toTombstone(isUnsent ? 'pending_delete' : status, now)(change);
          change.syncAction = '';
        }),
      ]);
      return;
    }
    const placeholder: Workout = { workoutId: id, workoutType: 'Log', workoutTitle: '', workoutData: [] };
    await database.batch([
      workoutRows.prepareCreate((change) => {
        hydrateWorkoutRow(placeholder, status)(change);
        toTombstone(status, now)(change);
      }),
    ]);
  });
}
