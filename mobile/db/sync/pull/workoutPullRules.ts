import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { toEpochMs } from '../../rowFunctions';
import { surroundings } from '../../surroundings';
import type { LocalSyncStatus } from '../../syncTypes';

/** How long after its last change an open log with content counts as being recorded. */
export const ACTIVE_LOG_REMOTE_WIPE_PROTECTION_MS = 30 * 60 * 1000;

/** A local row as the rules see it; times in epoch milliseconds, 0 for none. */
export interface WorkoutPullSnapshot {
  workoutType: string;
  workoutLogEndedAt: number;
  deletedAt: number;
  hasLoggedContent: boolean;
  updatedAt?: number;
  localSyncStatus: LocalSyncStatus;
}

const isLiveLog = ({ workoutType, deletedAt }: WorkoutPullSnapshot) =>
  workoutType === 'Log' && deletedAt === 0;

export const isActivelyRecordedLocalLog = (local: WorkoutPullSnapshot, now = surroundings.now()) =>
  isLiveLog(local) &&
  local.workoutLogEndedAt === 0 &&
  local.hasLoggedContent &&
  now - (local.updatedAt ?? 0) <= ACTIVE_LOG_REMOTE_WIPE_PROTECTION_MS;

export const isFinishedLogWithUnsyncedContent = (local: WorkoutPullSnapshot) =>
  isLiveLog(local) &&
  local.workoutLogEndedAt > 0 &&
  local.localSyncStatus !== 'synced' &&
  local.hasLoggedContent;

/**
 * A finished log replaces an unsent change, except one that is being recorded or that belongs to a finished session.
 */
export function shouldApplyPulledWorkoutToLocal(
  localSyncStatus: LocalSyncStatus,
  pulled: Workout,
  local?: WorkoutPullSnapshot,
  now = surroundings.now(),
): boolean {
  if (localSyncStatus === 'synced') return true;
  if (pulled.workoutType !== 'Log' || toEpochMs(pulled.workoutLogEndedAt) <= 0) return false;
  return !local || !(isActivelyRecordedLocalLog(local, now) || isFinishedLogWithUnsyncedContent(local));
}

/** An unsent log stays when the server deletes it, if it is still open or holds a finished session. */
export function shouldApplyPulledWorkoutDeletionToLocal(local: WorkoutPullSnapshot): boolean {
  if (local.localSyncStatus === 'synced' || !isLiveLog(local)) return true;
  return local.workoutLogEndedAt > 0 && !local.hasLoggedContent;
}
