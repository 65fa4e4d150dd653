import { compareServerIsoTimestamps } from '@corvanta/shared/src/sync/compareServerIsoTimestamps';
import {
  buildProtectedWorkoutServerRebase,
  decideCompletedEmptyDiscard,
  decideSupersededActiveLogs,
} from '@corvanta/shared/src/training/workout/log/activeLogRules';
import { workoutHasLoggedProgress } from '@corvanta/shared/src/training/workout/log/loggedProgress';
import { haveSameContent, joinWorkouts } from '@corvanta/shared/src/training/workout/joining/joinWorkouts';
import { isActiveLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { database } from '../database';
import { where } from '../record/clauses';
import type { Prepared } from '../record/types';
import { parseJsonSafely, prepareBatchUpdate, toSyncStatus, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';
import { dedupeKeepLastByKey } from '../dedupeKeepLastByKey';
import {
  shouldApplyPulledWorkoutDeletionToLocal,
  shouldApplyPulledWorkoutToLocal,
  type WorkoutPullSnapshot,
} from '../sync/pull/workoutPullRules';
import { returnedWorkouts } from './returnedWorkouts';
import { forgetBasis, keepBasis, readBasis } from './workoutBasis';
import { breadcrumbWorkoutTombstone } from './workoutBreadcrumbs';
import {
  getWorkoutRowsByIds,
  hydrateWorkoutRow,
  parsePayload,
  workoutRows,
  type WorkoutRow,
} from './workoutRow';

interface PulledWorkouts {
  updated?: readonly { updatedAt?: string | null; payloadJson?: string | null }[];
  deleted?: readonly string[];
}

/** Stores what the server sent, wherever the pull rules let it replace what the device holds. */
export async function applyPulledWorkouts({ updated = [], deleted = [] }: PulledWorkouts): Promise<void> {
  const workouts = dedupeKeepLastByKey(updated.flatMap(readPulled), ({ workoutId }) => workoutId);
  const deletedIds = [...new Set(deleted)].filter(Boolean);
  if (workouts.length === 0 && deletedIds.length === 0) return;

  const returned = await database.write(async () => {
    const now = surroundings.now();
    const rows = await getWorkoutRowsByIds([
      ...workouts.map(({ workoutId = '' }) => workoutId),
      ...deletedIds,
    ]);
    const changes: Prepared[] = [];
    const newLogs: Workout[] = [];
    for (const workout of workouts) {
      const row = rows.get(workout.workoutId ?? '');
      if (row) {
        changes.push(...(await replaceRow(row, workout, now)));
        continue;
      }
      changes.push(workoutRows.prepareCreate(hydrateWorkoutRow(workout, 'synced')));
      if (isActiveLog(workout)) newLogs.push(workout);
    }
    await database.batch(changes);
    // Each step needs the result of the one before it: an empty log may just have been replaced by its finished
    // form.
    await database.batch(await supersedeEmptyLogs(newLogs, now));
    await database.batch(await deletePulled(deletedIds, now));
    return workouts.filter(
      ({ workoutId = '', workoutLogEndedAt }) =>
        workoutLogEndedAt && (rows.get(workoutId)?.deletedAt ?? 0) > 0 && !deletedIds.includes(workoutId),
    );
  });
  for (const workout of returned) returnedWorkouts.tell(workout);
}

/**
 * The version stands beside the record. Versions and actions in its payload come from another device and are
 * ignored.
 */
function readPulled({ updatedAt, payloadJson }: { updatedAt?: string | null; payloadJson?: string | null }) {
  const workout = parseJsonSafely<Workout>(payloadJson);
  return workout ? { ...readWorkout(workout), serverUpdatedAt: updatedAt ?? null, syncAction: null } : [];
}

async function replaceRow(row: WorkoutRow, pulled: Workout, now: number): Promise<Prepared[]> {
  const replacement = () => [prepareBatchUpdate(row, hydrateWorkoutRow(pulled, 'synced'))];
  const status = toSyncStatus(row.localSyncStatus);
  if (status === 'synced') return replacement(); // thousands may come at once, so none of them is parsed
  const local = parsePayload(row);
  // A deletion tells the server which version the person saw.
  if (status === 'pending_delete' || (local && isBasisOf(local, pulled))) return [];
  const basis = local && (await readBasis(local));
  if (basis) return joinEdit(row, { basis, pulled, local });
  const mayReplace = shouldApplyPulledWorkoutToLocal(status, pulled, toSnapshot(row, local), now);
  // Without a known basis the server joins the two: what was logged here mustn't be lost.
  return mayReplace && !workoutHasLoggedProgress(local) ? replacement() : [];
}

/** An unsent edit goes on from the newer version, with what another device has changed. */
async function joinEdit(
  row: WorkoutRow,
  { basis, pulled, local }: Record<'basis' | 'pulled' | 'local', Workout>,
): Promise<Prepared[]> {
  const joined = joinWorkouts(basis, pulled, local);
  if (haveSameContent(joined, pulled)) {
    await forgetBasis(row.workoutId);
    return [prepareBatchUpdate(row, hydrateWorkoutRow(pulled, 'synced'))];
  }
  const rebased = buildProtectedWorkoutServerRebase(
    { ...joined, serverUpdatedAt: local.serverUpdatedAt ?? null, syncAction: local.syncAction ?? null },
    row.localSyncStatus,
    pulled.serverUpdatedAt,
    row.updatedAt,
  );
  if (!rebased) return [];
  await keepBasis(row.workoutId, pulled);
  return [prepareBatchUpdate(row, hydrateWorkoutRow(rebased.payload, 'pending_update'))];
}

/** The pull returns what was just pushed. The change made since is already based on it. */
const isBasisOf = ({ serverUpdatedAt: basis }: Workout, { serverUpdatedAt: version }: Workout) =>
  Boolean(basis && version && compareServerIsoTimestamps(version, basis) <= 0);

const toSnapshot = (row: WorkoutRow, workout: Workout | null): WorkoutPullSnapshot => ({
  ...row,
  localSyncStatus: toSyncStatus(row.localSyncStatus),
  // A finished session may consist of only a few words or a picture.
  hasLoggedContent:
    row.workoutLogEndedAt > 0 ? !decideCompletedEmptyDiscard(workout) : workoutHasLoggedProgress(workout),
});

/** A log that was begun on another device replaces the empty ones that were begun here before it. */
async function supersedeEmptyLogs(newLogs: readonly Workout[], now: number): Promise<Prepared[]> {
  if (newLogs.length === 0) return [];
  const open = await workoutRows
    .query(
      where('deleted_at', '=', 0),
      where('workout_type', '=', 'Log'),
      where('workout_log_ended_at', '=', 0),
    )
    .fetch();
  const superseded = new Set(
    newLogs.flatMap((log) => {
      const startedAt = Date.parse(log.workoutLogStartedAt ?? '');
      const earlier = open.filter(({ workoutLogStartedAt }) => workoutLogStartedAt < startedAt);
      return decideSupersededActiveLogs(
        log,
        earlier.flatMap((row) => parsePayload(row) ?? []),
      );
    }),
  );
  return open
    .filter(({ workoutId }) => superseded.has(workoutId))
    .map((row) => prepareBatchUpdate(row, toTombstone('pending_delete', now)));
}

async function deletePulled(ids: readonly string[], now: number): Promise<Prepared[]> {
  const rows = await getWorkoutRowsByIds(ids);
  return ids.flatMap((id) => {
    const row = rows.get(id);
    if (!row) return [];
    const snapshot = toSnapshot(row, parsePayload(row));
    const applies = shouldApplyPulledWorkoutDeletionToLocal(snapshot);
    breadcrumbWorkoutTombstone(applies ? 'applied' : 'kept', row, snapshot.localSyncStatus);
    if (!applies) return [];
    return prepareBatchUpdate(row, (change) => {
      toTombstone('synced', now)(change);
      change.syncAction = '';
    });
  });
}
