import { compareServerIsoTimestamps } from '@corvanta/shared/src/sync/compareServerIsoTimestamps';
import { haveSameContent, joinWorkouts } from '@corvanta/shared/src/training/workout/joining/joinWorkouts';
import { isActiveLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { database } from '../database';
import { prepareBatchUpdate, prepareSave, toEpochMs, toSyncStatus, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';
import type { LocalSyncStatus } from '../syncTypes';
import { keepBasis } from './workoutBasis';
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
  /**
   * What a screen read before it changed the workout. What was stored since, such as another device's sets, is joined
   * with the change, and a workout that was deleted since stays deleted.
   */
  basedOn?: Workout | null | undefined;
}

/** Returns the workout as it is now stored, or null when nothing was. */
export async function saveLocalWorkout(
  workout: Workout,
  { syncStatus, syncAction, force = false, updatedAt, basedOn }: SaveOptions = {},
): Promise<Workout | null> {
  // A row without an id could never be pushed, and would block all others.
  const workoutId = workout.workoutId?.trim() || surroundings.newRecordId();
  return database.write(async () => {
    const row = (await getWorkoutRowsByIds([workoutId])).get(workoutId);
    const status = resolveLocalWriteSyncStatus(row, syncStatus);
    if (basedOn && row && row.deletedAt > 0) return null;
    const record = { ...workout, workoutId, ...(syncAction !== undefined && { syncAction }) };
    if (status === 'synced') {
      if (!force && row && toSyncStatus(row.localSyncStatus) !== 'synced') return null;
      await database.batch([prepareSave(workoutRows, row, hydrateWorkoutRow(record, status))]);
      return record;
    }
    const stored = (row && parsePayload(row)) ?? null;
    const changed = withLocalState(record, row, updatedAt);
    const isOvertaken = basedOn && stored && !haveSameContent(basedOn, stored);
    if (isActiveLog(changed)) await database.marks.set(LAST_EDIT, `${workoutId} ${changed.updatedAt}`);
    return saveEdit(row, isOvertaken ? joinWorkouts(basedOn, stored, changed) : changed, status);
  });
}

/** The open workout, and when it was last changed here. What is joined with it afterwards says nothing about that. */
const LAST_EDIT = 'workouts.last_edit';

/** Whether the device has stored what was typed into the open workout by then. */
export async function isEditStored(workoutId: string, updatedAt: string): Promise<boolean> {
  const [editedId, editedAt = ''] = (await database.marks.get(LAST_EDIT))?.split(' ') ?? [];
  return editedId === workoutId && editedAt >= updatedAt;
}

/** Call it inside a write. */
async function saveEdit(row: WorkoutRow | undefined, edited: Workout, status: LocalSyncStatus) {
  if (row && toSyncStatus(row.localSyncStatus) === 'synced')
    await keepBasis(row.workoutId, parsePayload(row));
  await database.batch([prepareSave(workoutRows, row, hydrateWorkoutRow(edited, status))]);
  return edited;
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
    await saveEdit(row, withLocalState(change(stored), row), resolveLocalWriteSyncStatus(row, undefined));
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
function withLocalState(workout: Workout, row: WorkoutRow | undefined, updatedAt?: string): Workout {
  const stored = row && parsePayload(row);
  // Each edit gets a later time than those before it, though the clock was set back: the later one counts.
  const now = Math.max(surroundings.now(), toEpochMs(stored?.updatedAt) + 1);
  return {
    ...workout,
    updatedAt: updatedAt ?? new Date(now).toISOString(),
    serverUpdatedAt: laterVersion(workout.serverUpdatedAt, stored?.serverUpdatedAt),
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
