import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { retainProgramTimeOffMetadata } from '@corvanta/shared/src/training/programs/retainProgramTimeOffMetadata';
import { getRowsByIds } from '../conventionRows';
import { createRowReader } from '../createRowReader';
import { database } from '../database';
import { getPendingChanges, versionOf } from '../getPendingChanges';
import { readPulledRecords } from '../readPulledRecords';
import { sortBy, where } from '../record/clauses';
import type { Live } from '../record/live';
import type { Change, Prepared } from '../record/types';
import {
  clearTablePermanently,
  parseJsonSafely,
  prepareBatchUpdate,
  prepareSave,
  toEpochMs,
  toIsoOrNull,
  toTombstone,
} from '../rowFunctions';
import type { LocalRow, LocalTables } from '../schema';
import { surroundings } from '../surroundings';
import type { LocalSyncStatus, PendingPushChanges, PendingSelection } from '../syncTypes';
import {
  shouldApplyPulledProgramProgressToLocal,
  shouldApplyPulledProgramProgressUpdate,
} from './programProgressRules';

type ProgressRow = LocalRow<'user_program_progress'>;

const progressRows = database.get('user_program_progress');
const liveProgress = () => progressRows.query(where('deleted_at', '=', 0), sortBy('updated_at', 'desc'));

export interface LocalProgramProgressDetail {
  progress: ProgramProgress;
  localSyncStatus: string;
  isDirty: boolean;
}

/** The live progress records, the latest training first. */
export const observeLocalProgramProgressDetailed = (): Live<LocalProgramProgressDetail[]> =>
  liveProgress()
    .observeWithColumns(['payload', 'updated_at', 'local_sync_status'])
    .map(createRowReader(toDetail));

export const queryLocalProgramProgress = async (): Promise<ProgramProgress[]> =>
  (await liveProgress().fetch()).flatMap((row) => parseProgress(row) ?? []);

export const observeDeletedLocalProgramProgressIds = (): Live<string[]> =>
  progressRows
    .query(where('deleted_at', '!=', 0))
    .observeWithColumns(['workout_program_id'])
    .map((rows) => rows.map(({ workoutProgramId }) => workoutProgramId));

function toDetail(row: ProgressRow): LocalProgramProgressDetail | null {
  const progress = parseProgress(row);
  const localSyncStatus = row.localSyncStatus || 'synced';
  return progress && { progress, localSyncStatus, isDirty: localSyncStatus !== 'synced' };
}

const parseProgress = ({ payload }: ProgressRow) => parseJsonSafely<ProgramProgress>(payload);

export async function saveLocalProgramProgress(
  progress: ProgramProgress,
  { syncStatus = 'pending_update' }: { syncStatus?: LocalSyncStatus } = {},
): Promise<void> {
  const workoutProgramId = progress.workoutProgramId.trim();
  if (!workoutProgramId) return;
  await database.write(async () => {
    const row = (await getProgressByIds([workoutProgramId])).get(workoutProgramId);
    const stored = row && parseProgress(row);
    const serverUpdatedAt =
      syncStatus === 'synced'
        ? (progress.serverUpdatedAt ?? new Date(surroundings.now()).toISOString())
        : (stored?.serverUpdatedAt ?? toIsoOrNull(row?.updatedAt));
    const record = { ...retainProgramTimeOffMetadata(progress, stored), workoutProgramId, serverUpdatedAt };
    await database.batch([prepareSave(progressRows, row, hydrateRow(record, syncStatus))]);
  });
}

/** The user leaves the program; the next push tells the server. */
export async function markLocalProgramProgressDeleted(workoutProgramId: string): Promise<void> {
  const id = workoutProgramId.trim();
  if (!id) return;
  await database.write(async () => {
    const row = (await getProgressByIds([id])).get(id);
    const tombstone = toTombstone('pending_delete', surroundings.now());
    const placeholder: ProgramProgress = {
      workoutProgramId: id,
      creatorProfileId: '',
      lastCompletedDay: 0,
      totalWorkoutsCompleted: 0,
      remainingWorkouts: 0,
      remainingDays: 0,
    };
    await database.batch([
      prepareSave(progressRows, row, (change) => {
        if (!row) hydrateRow(placeholder, 'pending_delete')(change);
        tombstone(change);
      }),
    ]);
  });
}

export interface ProgressSyncRecord {
  workoutProgramId: string;
  updatedAt: string | null;
  payloadJson: string;
}

export type PendingProgressChanges = PendingPushChanges<ProgressSyncRecord>;

/** The changes that must be pushed. Progress is always listed as updated, because the server creates it that way. */
export async function getPendingProgramProgressSyncChanges(
  selection?: PendingSelection,
): Promise<PendingProgressChanges> {
  const { created, updated, deleted } = await getPendingChanges(
    'user_program_progress',
    selection,
    (row: ProgressRow): ProgressSyncRecord => ({
      workoutProgramId: row.workoutProgramId,
      updatedAt: versionOf(row),
      payloadJson: row.payload,
    }),
  );
  return { created: [], updated: [...created, ...updated], deleted };
}

/**
 * Marks the accepted rows as synced if they are still as they were sent. Every accepted row takes its new version,
 * even one that has changed since: the next pull returns the pushed record, which must not look newer than that
 * change.
 */
export async function markProgramProgressSynced(
  accepted: Partial<PendingProgressChanges>,
  versionTokens: Readonly<Record<string, string>> = {},
): Promise<void> {
  const snapshots = getAcceptedProgramProgressSnapshots(accepted);
  if (snapshots.size === 0) return;
  await database.write(async () => {
    const rows = await getProgressByIds([...snapshots.keys()]);
    const changes = [...snapshots].flatMap(([id, snapshot]): Prepared[] => {
      const row = rows.get(id);
      if (!row || row.localSyncStatus === 'synced') return [];
      const isSettled = shouldMarkProgramProgressSnapshotSynced(row, snapshot);
      const version = snapshot === 'deletion' ? undefined : versionTokens[id]?.trim();
      const progress = version ? parseProgress(row) : null;
      if (!isSettled && !progress) return [];
      return [
        prepareBatchUpdate(row, (change) => {
          if (isSettled) change.localSyncStatus = 'synced';
          if (progress) change.payload = JSON.stringify({ ...progress, serverUpdatedAt: version });
        }),
      ];
    });
    await database.batch(changes);
  });
}

type Snapshot = Pick<ProgressSyncRecord, 'updatedAt' | 'payloadJson'> | 'deletion';

function getAcceptedProgramProgressSnapshots({
  created = [],
  updated = [],
  deleted = [],
}: Partial<PendingProgressChanges>): Map<string, Snapshot> {
  const snapshots = new Map<string, Snapshot>();
  for (const record of [...created, ...updated]) snapshots.set(record.workoutProgramId.trim(), record);
  for (const id of deleted) snapshots.set(id.trim(), 'deletion');
  snapshots.delete('');
  return snapshots;
}

function shouldMarkProgramProgressSnapshotSynced(row: ProgressRow, snapshot: Snapshot): boolean {
  if (snapshot === 'deletion') return row.localSyncStatus === 'pending_delete';
  return (
    row.localSyncStatus === 'pending_update' &&
    row.payload === snapshot.payloadJson &&
    Boolean(snapshot.updatedAt) &&
    snapshot.updatedAt === versionOf(row)
  );
}

export interface PulledProgress {
  updated?: readonly { updatedAt?: string | null; payloadJson?: string | null }[];
  deleted?: readonly string[];
}

export async function applyProgramProgressSyncChanges({
  updated = [],
  deleted = [],
}: PulledProgress): Promise<void> {
  const pulled = readPulledRecords<ProgramProgress>(updated, ({ workoutProgramId }) => workoutProgramId);
  const deletedIds = deleted.filter(Boolean);
  if (pulled.length === 0 && deletedIds.length === 0) return;

  await database.write(async () => {
    const rows = await getProgressByIds([
      ...pulled.map(({ workoutProgramId }) => workoutProgramId),
      ...deletedIds,
    ]);
    const changes = pulled.flatMap((record) => {
      const row = rows.get(record.workoutProgramId);
      const applies =
        !row ||
        shouldApplyPulledProgramProgressUpdate(
          row.localSyncStatus,
          toEpochMs(parseProgress(row)?.serverUpdatedAt),
          toEpochMs(record.serverUpdatedAt),
        );
      return applies ? prepareSave(progressRows, row, hydrateRow(record, 'synced')) : [];
    });
    const now = surroundings.now();
    const deletions = deletedIds.flatMap((id) => {
      const row = rows.get(id);
      if (!row || !shouldApplyPulledProgramProgressToLocal(row.localSyncStatus)) return [];
      return prepareBatchUpdate(row, (change) => (change.deletedAt = now));
    });
    await database.batch([...changes, ...deletions]);
  });
}

export const clearLocalProgramProgress = () => clearTablePermanently('user_program_progress');

const getProgressByIds = (ids: readonly string[]) => getRowsByIds<ProgressRow>('user_program_progress', ids);

type ProgressChange = Change<LocalTables['user_program_progress']['columns']>;

/** Fills every column. Rows sort by when the program was last trained, not by when they were written. */
const hydrateRow =
  (progress: ProgramProgress, status: LocalSyncStatus): ProgressChange =>
  (row) => {
    const startedAt = toEpochMs(progress.startedAt);
    const endedAt = toEpochMs(progress.programEndDate);
    const lastCompletedAt = toEpochMs(progress.lastCompletedWorkoutAt);
    row.workoutProgramId = progress.workoutProgramId;
    row.creatorProfileId = progress.creatorProfileId ?? '';
    row.programStartedAt = startedAt;
    row.programEndedAt = endedAt;
    row.lastCompletedWorkoutAt = lastCompletedAt || startedAt;
    row.lastCompletedDay = progress.lastCompletedDay ?? 0;
    row.totalWorkoutsCompleted = progress.totalWorkoutsCompleted ?? 0;
    row.remainingWorkouts = progress.remainingWorkouts ?? 0;
    row.remainingDays = progress.remainingDays ?? 0;
    row.nextWorkoutId = progress.nextWorkoutId ?? '';
    row.nextWorkoutType = progress.nextWorkoutType ?? '';
    row.isRolloverMode = progress.isRolloverMode === true;
    row.updatedAt = lastCompletedAt || endedAt || startedAt || surroundings.now();
    row.deletedAt = 0;
    row.localSyncStatus = status;
    row.payload = JSON.stringify(progress);
  };
