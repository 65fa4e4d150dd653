import {
  decideCompletedEmptyDiscard,
  decideDedupeKeep,
  decideEmptyActiveNoopReap,
  type DuplicateRow,
} from '@corvanta/shared/src/training/workout/log/activeLogRules';
import { hasLoggableWorkoutContent } from '@corvanta/shared/src/training/workout/log/loggedProgress';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { database } from '../database';
import { take, where } from '../record/clauses';
import { prepareBatchUpdate, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';
import { captureWorkoutSyncEvent } from '../sync/captureWorkoutSyncEvent';
import { breadcrumbWorkoutMutation } from './workoutBreadcrumbs';
import { parsePayload, workoutRows } from './workoutRow';

/** Even without a network at the gym, a finished log should reach the server within a day. */
const STALE_AFTER_MS = 24 * 60 * 60 * 1000;

/** Thousands may wait for the same reason, and this many reports are enough. */
const MOST_REPORTED = 50;

/** An open log that stayed empty this long was left behind. */
const IDLE_AFTER_MS = 2 * 60 * 60 * 1000;

const liveLogs = [where('deleted_at', '=', 0), where('workout_type', '=', 'Log')] as const;
const finishedLogs = [...liveLogs, where('workout_log_ended_at', '>', 0)] as const;

/** Destroys all but one of the rows that share a workout id, and tells how many. */
export const deduplicateLocalWorkouts = () =>
  database.write(async () => {
    const rows = await database.fetchRaw<DuplicateRow & { workoutId: string }>(
      `SELECT id, workout_id AS workoutId, deleted_at AS deletedAt, updated_at AS updatedAt FROM workouts
       WHERE workout_id IN (SELECT workout_id FROM workouts WHERE workout_id <> '' GROUP BY workout_id HAVING count(*) > 1)`,
    );
    const duplicateIds = [...new Set(rows.map(({ workoutId }) => workoutId))];
    const surplus = duplicateIds.flatMap((workoutId) => {
      const group = rows.filter((row) => row.workoutId === workoutId);
      const keptRowId = decideDedupeKeep(group);
      const destroyedRowIds = group.map(({ id }) => id).filter((id) => id !== keptRowId);
      breadcrumbWorkoutMutation('dedupe destroyed duplicate workout rows', {
        workoutId,
        keptRowId,
        destroyedRowIds,
        destroyedCount: destroyedRowIds.length,
      });
      return destroyedRowIds;
    });
    const destroyed = await workoutRows.query(where('id', 'in', surplus)).fetch();
    await database.batch(destroyed.map((row) => row.prepareDestroyPermanently()));
    return destroyed.length;
  });

/**
 * Deletes finished logs without content, and returns how many. Logs that can't be read may hold a session and stay.
 * Each deletion is pushed, because the server may have the log from a push that was never answered.
 */
export const discardEmptyCompletedLocalWorkouts = ({ onlyPending = false } = {}) =>
  database.write(async () => {
    const now = surroundings.now();
    // Thousands of logs can wait after an import, so only those that may lack entries are read.
    const empty = await database.fetchRaw<{ id: string }>(
      `SELECT id FROM workouts WHERE deleted_at = 0 AND workout_type = 'Log' AND workout_log_ended_at > 0
       ${onlyPending ? "AND (local_sync_status < 'synced' OR local_sync_status > 'synced')" : ''}
       AND instr(payload, '"workoutData":[{') = 0`,
    );
    const rows = await workoutRows
      .query(
        where(
          'id',
          'in',
          empty.map(({ id }) => id),
        ),
      )
      .fetch();
    const discarded = rows.filter((row) => {
      const workout = parsePayload(row);
      return workout !== null && decideCompletedEmptyDiscard(workout);
    });
    await database.batch(
      discarded.map((row) =>
        prepareBatchUpdate(row, (change) => {
          toTombstone('pending_delete', now)(change);
          change.syncAction = '';
        }),
      ),
    );
    return discarded.length;
  });

/** Stops pushing open logs that stayed empty, deletes those that were made here, and returns how many. */
export const clearEmptyActiveNoopWorkoutSyncRows = () =>
  database.write(async () => {
    const now = surroundings.now();
    const rows = await workoutRows.query(...liveLogs, where('workout_log_ended_at', '=', 0)).fetch();
    if (rows.length > 1) {
      breadcrumbWorkoutMutation(
        'multiple active workout logs detected',
        {
          count: rows.length,
          workoutIds: rows.map(({ workoutId }) => workoutId),
          statuses: rows.map(({ localSyncStatus }) => localSyncStatus),
        },
        'warning',
      );
    }
    const changes = rows.flatMap((row) => {
      const workout = parsePayload(row);
      const { reap, softDelete } = decideEmptyActiveNoopReap(row, workout, now, IDLE_AFTER_MS);
      if (!reap) return [];
      const { workoutId, localSyncStatus, updatedAt } = row;
      breadcrumbWorkoutMutation(
        'auto-discard reaped empty active log',
        { workoutId, localSyncStatus, softDelete, idleMs: now - updatedAt },
        softDelete ? 'warning' : 'info',
      );
      return prepareBatchUpdate(row, (change) => {
        change.localSyncStatus = softDelete ? 'pending_delete' : 'synced';
        change.syncAction = '';
        change.payload = JSON.stringify({ ...workout, syncAction: null });
        if (softDelete) change.deletedAt = now;
      });
    });
    await database.batch(changes);
    return changes.length;
  });

/** Reports finished logs with content that have waited too long for the server. Never fails. */
export async function reportStaleUnsyncedCompletedWorkouts(now = surroundings.now()): Promise<void> {
  try {
    const stale = await workoutRows
      .query(
        ...finishedLogs,
        where('local_sync_status', '!=', 'synced'),
        where('updated_at', '<', now - STALE_AFTER_MS),
        take(MOST_REPORTED),
      )
      .fetch();
    for (const row of stale) {
      const entries = parsePayload(row)?.workoutData;
      if (!hasLoggableWorkoutContent(entries)) continue;
      captureWorkoutSyncEvent('workout_completed_unsynced_stale', 'error', {
        workoutId: row.workoutId,
        syncStatus: row.localSyncStatus,
        syncAction: row.syncAction,
        workoutType: row.workoutType,
        workoutLogEndedAt: row.workoutLogEndedAt,
        exerciseCount: getNetExerciseCount(entries),
        pendingAgeMs: now - row.updatedAt,
        endedAgoMs: now - row.workoutLogEndedAt,
      });
    }
  } catch {
    // The rows are safe, and the next run reports them.
  }
}
