import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { database } from '../database';
import { getPendingChanges } from '../getPendingChanges';
import type { Prepared } from '../record/types';
import { parseJsonSafely, prepareBatchUpdate, toIsoOrNull, toSyncStatus } from '../rowFunctions';
import type { LocalSyncStatus, PendingPushChanges, PendingSelection } from '../syncTypes';
import { forgetBasis, keepBasis } from './workoutBasis';
import { getWorkoutRowsByIds, parsePayload, type WorkoutRow } from './workoutRow';

export interface WorkoutSyncRecord {
  workoutId: string;
  updatedAt: string | null;
  /** The server version that the record is based on. */
  versionToken: string | null;
  payloadJson: string;
}

export type PendingWorkoutChanges = PendingPushChanges<WorkoutSyncRecord>;

/** The changes that must be pushed: all of them, or a selection. */
export async function getPendingWorkoutSyncChanges(
  selection?: PendingSelection,
): Promise<PendingWorkoutChanges> {
  const pending = await getPendingChanges('workouts', selection, (row: WorkoutRow) => {
    const versionToken = parsePayload(row)?.serverUpdatedAt ?? null;
    return {
      workoutId: row.workoutId,
      updatedAt: versionToken ?? toIsoOrNull(row.updatedAt),
      versionToken,
      payloadJson: row.payload,
    };
  });
  if (pending.deleted.length === 0) return pending;
  const deletedVersions: Record<string, string> = {};
  for (const [id, row] of await getWorkoutRowsByIds(pending.deleted)) {
    const workout = parsePayload(row);
    // Whoever saw it finished means to delete it, also when the server's answer to the finish was lost.
    if (workout?.serverUpdatedAt && !workout.workoutLogEndedAt) deletedVersions[id] = workout.serverUpdatedAt;
  }
  return { ...pending, deletedVersions };
}

/** A row as it was sent. */
type Snapshot =
  | { status: 'pending_create' | 'pending_update'; payloadJson: string | null; updatedAt: string | null }
  | { status: 'pending_delete' };

/**
 * Marks the accepted rows as synced if they are still as they were sent. The others are based on the new version
 * from now on.
 */
export async function markPendingWorkoutsSynced(
  accepted: Partial<PendingWorkoutChanges>,
  versionTokens: Readonly<Record<string, string>> = {},
): Promise<void> {
  const snapshots = getAcceptedWorkoutSnapshots(accepted);
  if (snapshots.size === 0) return;
  await database.write(async () => {
    const rows = await getWorkoutRowsByIds([...snapshots.keys()]);
    const changes: Prepared[] = [];
    for (const [id, snapshot] of snapshots) {
      const row = rows.get(id);
      if (row) changes.push(...(await prepareAcknowledged(row, snapshot, versionTokens[id]?.trim())));
    }
    await database.batch(changes);
  });
}

function getAcceptedWorkoutSnapshots({
  created = [],
  updated = [],
  deleted = [],
}: Partial<PendingWorkoutChanges>) {
  const snapshots = new Map<string, Snapshot>();
  const add = (records: readonly WorkoutSyncRecord[], status: 'pending_create' | 'pending_update') => {
    for (const { workoutId, payloadJson, updatedAt } of records) {
      snapshots.set(workoutId.trim(), { status, payloadJson, updatedAt });
    }
  };
  add(created, 'pending_create');
  add(updated, 'pending_update');
  for (const id of normalizeAcceptedIds(deleted)) snapshots.set(id, { status: 'pending_delete' });
  snapshots.delete('');
  return snapshots;
}

const normalizeAcceptedIds = (ids: readonly string[]) => ids.map((id) => id.trim()).filter(Boolean);

async function prepareAcknowledged(
  row: WorkoutRow,
  snapshot: Snapshot,
  token: string | undefined,
): Promise<Prepared[]> {
  const workout = token ? parsePayload(row) : null;
  if (shouldMarkWorkoutSnapshotSynced(row, snapshot)) {
    if (snapshot.status !== 'pending_create') await forgetBasis(row.workoutId);
    return [
      prepareBatchUpdate(row, (change) => {
        change.localSyncStatus = 'synced';
        change.syncAction = '';
        if (workout)
          change.payload = JSON.stringify({ ...workout, serverUpdatedAt: token, syncAction: null });
      }),
    ];
  }
  if (!token || !workout || workout.serverUpdatedAt === token) return [];
  if (snapshot.status === 'pending_delete' || !isUnsentEdit(toSyncStatus(row.localSyncStatus))) return [];
  const sent = parseJsonSafely<Workout>(snapshot.payloadJson);
  await keepBasis(row.workoutId, sent && { ...sent, serverUpdatedAt: token });
  return [
    prepareBatchUpdate(row, (change) => {
      change.payload = JSON.stringify({ ...workout, serverUpdatedAt: token });
    }),
  ];
}

const isUnsentEdit = (status: LocalSyncStatus) => status === 'pending_create' || status === 'pending_update';

function shouldMarkWorkoutSnapshotSynced(row: WorkoutRow, snapshot: Snapshot): boolean {
  if (row.localSyncStatus !== snapshot.status) return false;
  if (snapshot.status === 'pending_delete') return true;
  if (!snapshot.updatedAt || row.payload !== snapshot.payloadJson) return false;
  return snapshot.updatedAt === (parsePayload(row)?.serverUpdatedAt ?? toIsoOrNull(row.updatedAt));
}
