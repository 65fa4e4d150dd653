/*
 * Reads the workouts stored on the device, once or as live values that tell subscribers of
 * changes, and can also empty the table. Clauses pick the rows, and their payloads are then parsed
 * into workouts, except where ids and end times from the columns are enough. Deleted workouts stay
 * in the table as tombstones, so the lookups leave them out unless deletion is part of the
 * question. Open logs pass a second check on their parsed payload before one is chosen as current.
 */
import {
  decideActiveLogSelection,
  hasMeaningfulActiveLogPayload,
} from '@corvanta/shared/src/training/workout/log/activeLogRules';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createRowReader } from '../createRowReader';
import { sortBy, take, where } from '../record/clauses';
import type { Live } from '../record/live';
import { clearTablePermanently } from '../rowFunctions';
import { buildLocalWorkoutsQueryClauses, type LocalWorkoutsQuery } from './workoutQuery';
import {
  getWorkoutRowsByIds,
  parsePayload,
  toLocalWorkoutDetail,
  workoutRows,
  type LocalWorkoutDetail,
  type WorkoutRow,
} from './workoutRow';

/**
 * The sync status is watched beside the content, because it can change while the content stays the
 * same.
 */
const OBSERVED = ['payload', 'local_sync_status'] as const;

const buildLocalWorkoutsQuery = (query: LocalWorkoutsQuery) =>
  workoutRows.query(...buildLocalWorkoutsQueryClauses(query));

export async function queryLocalWorkoutsDetailed(
  query: LocalWorkoutsQuery = {},
): Promise<LocalWorkoutDetail[]> {
  return createDetailReader(query)(await buildLocalWorkoutsQuery(query).fetch());
}

/**
 * The reader is made once per live value, not once per emission. It remembers rows between
 * emissions, so unchanged workouts keep the same object; making it inside the callback of `map`
 * would lose that.
 */
export const observeLocalWorkoutsDetailed = (query: LocalWorkoutsQuery = {}): Live<LocalWorkoutDetail[]> =>
  buildLocalWorkoutsQuery(query).observeWithColumns(OBSERVED).map(createDetailReader(query));

export const queryLocalWorkouts = async (query: LocalWorkoutsQuery = {}): Promise<Workout[]> =>
  (await queryLocalWorkoutsDetailed(query)).map(({ workout }) => workout);

/**
 * The check needs the parsed workout, so it runs after the query. A limit counts the rows before
 * it, and the list can come out shorter.
 */
const createDetailReader = ({ onlyActiveLog = false }: LocalWorkoutsQuery) => {
  const read = createRowReader(toLocalWorkoutDetail);
  return (rows: WorkoutRow[]) =>
    read(rows).filter(({ workout }) => !onlyActiveLog || hasMeaningfulActiveLogPayload(workout));
};

/** No record has this id. */
const NO_ID = '__none__';

/**
 * A blank id is swapped for one that matches nothing. Should several rows share an id, the one
 * updated last counts.
 */
const liveWorkoutById = (workoutId: string) =>
  workoutRows.query(
    where('workout_id', '=', workoutId.trim() || NO_ID),
    where('deleted_at', '=', 0),
    sortBy('updated_at', 'desc'),
    take(1),
  );

export async function getLocalWorkoutById(workoutId: string): Promise<Workout | null> {
  const [row] = await liveWorkoutById(workoutId).fetch();
  return row ? parsePayload(row) : null;
}

/**
 * Becomes null when the workout is deleted, and a detail again if a later save restores it.
 */
export const observeLocalWorkoutById = (workoutId: string): Live<LocalWorkoutDetail | null> =>
  liveWorkoutById(workoutId)
    .observeWithColumns(OBSERVED)
    .map(([row]) => (row ? toLocalWorkoutDetail(row) : null));

/**
 * An end of 0 stands for a log that is still open.
 */
const activeLogs = () =>
  workoutRows.query(
    where('deleted_at', '=', 0),
    where('workout_type', '=', 'Log'),
    where('workout_log_ended_at', '=', 0),
    sortBy('workout_log_started_at', 'desc'),
  );

/** Several logs can be open, so all callers choose the same one. */
function selectCurrentLog(rows: readonly WorkoutRow[]): LocalWorkoutDetail | null {
  // Row and detail stay paired, because the choice is made on the row and the caller gets the
  // detail. Logs without a usable detail or meaningful content are dropped first, so they can't be
  // chosen.
  const candidates = rows.flatMap((row) => {
    const detail = toLocalWorkoutDetail(row);
    return detail && hasMeaningfulActiveLogPayload(detail.workout) ? { row, detail } : [];
  });
  // The choice comes back as an `id`, which is set to the workout's id here so that the lookup
  // below can match it.
  const selected = decideActiveLogSelection(candidates.map(({ row }) => ({ ...row, id: row.workoutId })));
  return candidates.find(({ row }) => row.workoutId === selected)?.detail ?? null;
}

export const getCurrentActiveLocalWorkout = async (): Promise<Workout | null> =>
  selectCurrentLog(await activeLogs().fetch())?.workout ?? null;

/**
 * The whole row goes into the choice, so updated_at is watched too.
 */
export const observeCurrentActiveLocalWorkout = (): Live<LocalWorkoutDetail | null> =>
  activeLogs()
    .observeWithColumns([...OBSERVED, 'updated_at'])
    .map(selectCurrentLog);

export const observeDeletedLocalWorkoutIds = (): Live<ReadonlySet<string>> =>
  workoutRows
    .query(where('deleted_at', '>', 0))
    .observeWithColumns(['workout_id'])
    .map((rows) => new Set(rows.map(({ workoutId }) => workoutId)));

/** Workouts that the server doesn't have yet as they are here. */
export const observeUnsentLocalWorkoutIds = (): Live<ReadonlySet<string>> =>
  workoutRows
    .query(
      where('local_sync_status', 'in', ['pending_create', 'pending_update']),
      where('deleted_at', '=', 0),
    )
    .observeOnlyColumns(['workout_id'])
    .map((rows) => new Set(rows.map(({ workoutId }) => workoutId)));

export interface FinishedLog {
  workoutId: string;
  /**
   * Above 0 in each entry of observeFinishedLogs, since its query leaves open logs out.
   */
  endedAtMs: number;
}

/** When workouts were done, the latest first. What was done in them stays unread. */
export const observeFinishedLogs = (): Live<FinishedLog[]> =>
  workoutRows
    .query(
      where('deleted_at', '=', 0),
      where('workout_type', '=', 'Log'),
      where('workout_log_ended_at', '>', 0),
      sortBy('workout_log_ended_at', 'desc'),
    )
    .observeOnlyColumns(['workout_id', 'workout_log_ended_at'])
    .map((rows) =>
      rows.map(({ workoutId, workoutLogEndedAt }) => ({ workoutId, endedAtMs: workoutLogEndedAt })),
    );

/**
 * Finds tombstones too, unlike the queries that ask for deleted_at = 0. A missing or blank id
 * gives undefined without a read.
 */
const getWorkoutRow = async (workoutId: string | undefined) => {
  const id = workoutId?.trim();
  return id ? (await getWorkoutRowsByIds([id])).get(id) : undefined;
};

/** Whether the device holds the workout as deleted or as a finished log. */
export async function isWorkoutLocallyFinalized(workoutId: string): Promise<boolean> {
  const row = await getWorkoutRow(workoutId);
  if (!row) return false;
  // A deletion counts even while it waits to be pushed. An end time counts only for a log, not for
  // a template.
  return row.deletedAt > 0 || (row.workoutType === 'Log' && row.workoutLogEndedAt > 0);
}

export const clearLocalWorkouts = () => clearTablePermanently('workouts');
