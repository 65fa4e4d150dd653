import { compareServerIsoTimestamps } from '../../../sync/compareServerIsoTimestamps.ts';
import { workoutHasLoggedProgress } from './loggedProgress.ts';
import type { Workout } from '../Workout.ts';
import { DEFAULT_WORKOUT_TITLE } from '../workoutTitle.ts';

/** Expects stored statuses. All except the pending ones count as synced. */
const isPending = (status: string) =>
  status === 'pending_create' || status === 'pending_update' || status === 'pending_delete';

export interface ActiveLogCandidate {
  id: string;
  localSyncStatus: string;
  /** Epoch milliseconds, as all times of rows here. */
  workoutLogStartedAt: number;
  updatedAt: number;
}

/**
 * Chooses the current one of several open logs: first an unsent one made here, then an edited one, then the newest.
 */
export function decideActiveLogSelection(candidates: readonly ActiveLogCandidate[]): string | null {
  const [first] = [...candidates].sort(
    (a, b) =>
      statusRank(a.localSyncStatus) - statusRank(b.localSyncStatus) ||
      b.workoutLogStartedAt - a.workoutLogStartedAt ||
      b.updatedAt - a.updatedAt ||
      a.id.localeCompare(b.id),
  );
  return first?.id ?? null;
}

function statusRank(status: string): number {
  if (status === 'pending_create') return 0;
  if (status === 'pending_update') return 1;
  return status === 'pending_delete' ? 3 : 2;
}

/** The log can be shown as the current workout. A workout just started has no entries yet, only its start. */
export const hasMeaningfulActiveLogPayload = ({ workoutData, workoutLogStartedAt }: Workout) =>
  Boolean(workoutData?.length || workoutLogStartedAt);

export interface ReapDecision {
  /** The record need not be pushed. */
  reap: boolean;
  /** Delete it as well. */
  softDelete: boolean;
}

/** Decides about an open log that stayed empty: it needn't be sent, and can be deleted if the server never had it. */
export function decideEmptyActiveNoopReap(
  row: { localSyncStatus: string; syncAction: string; updatedAt: number },
  payload: Workout | null,
  now: number,
  idleThresholdMs: number,
): ReapDecision {
  const reap =
    isPending(row.localSyncStatus) &&
    !row.syncAction &&
    now - row.updatedAt >= idleThresholdMs &&
    payload !== null &&
    !payload.syncAction &&
    !payload.workoutData?.length;
  return { reap, softDelete: reap && row.localSyncStatus === 'pending_create' };
}

/**
 * Bases an unsent edit on a newer server version, so that its push is compared with that one. Returns null if that
 * isn't needed.
 */
export function buildProtectedWorkoutServerRebase<UpdatedAt>(
  workout: Workout,
  localSyncStatus: string,
  serverVersion: string | null | undefined,
  updatedAt: UpdatedAt,
): { payload: Workout; updatedAt: UpdatedAt } | null {
  const version = serverVersion?.trim();
  if (localSyncStatus !== 'pending_update' || !version) return null;
  const basis = workout.serverUpdatedAt?.trim();
  if (basis && compareServerIsoTimestamps(version, basis) <= 0) return null;
  return { payload: { ...workout, serverUpdatedAt: version }, updatedAt };
}

/** The ids of the empty open logs that a new empty log of the same origin replaces. */
export function decideSupersededActiveLogs(log: Workout, activeLogs: readonly Workout[]): string[] {
  if (workoutHasLoggedProgress(log)) return [];
  const origin = originOf(log);
  return activeLogs.flatMap((other) => {
    const isSuperseded =
      other.workoutId !== log.workoutId && originOf(other) === origin && !workoutHasLoggedProgress(other);
    return isSuperseded && other.workoutId ? other.workoutId : [];
  });
}

function originOf({ sourceWorkoutId, workoutProgramId, weekNumber, dayNumber }: Workout): string {
  const source = sourceWorkoutId?.trim();
  if (source) return `source:${source}`;
  const program = workoutProgramId?.trim();
  return program ? `program:${program}:${weekNumber ?? ''}:${dayNumber ?? ''}` : 'blank';
}

export interface DuplicateRow {
  id: string;
  deletedAt: number;
  updatedAt: number;
}

/** The row that survives of several with one workout id: the last change, so that an unsent edit is not lost. */
export const decideDedupeKeep = (rows: readonly DuplicateRow[]): string =>
  rows.reduce((kept, row) => (compareDuplicates(row, kept) < 0 ? row : kept)).id;

const compareDuplicates = (a: DuplicateRow, b: DuplicateRow) =>
  b.updatedAt - a.updatedAt || a.deletedAt - b.deletedAt || a.id.localeCompare(b.id);

/** A finished log without entries, pictures or a title was started by mistake. */
export function decideCompletedEmptyDiscard(workout: Workout | null): boolean {
  // A record that does not read may hold a whole session.
  if (!workout) return false;
  const title = workout.workoutTitle?.trim() || DEFAULT_WORKOUT_TITLE;
  return (
    !workout.workoutData?.length &&
    !workout.workoutMedia?.length &&
    !workout.workoutDescription?.trim() &&
    !workout.pushupBattleResult &&
    title === DEFAULT_WORKOUT_TITLE
  );
}
