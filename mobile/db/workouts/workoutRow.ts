import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { decideDedupeKeep } from '@corvanta/shared/src/training/workout/log/activeLogRules';
import { DEFAULT_WORKOUT_TITLE } from '@corvanta/shared/src/training/workout/workoutTitle';
import { database } from '../database';
import { where } from '../record/clauses';
import type { Change } from '../record/types';
import { parseJsonSafely, toEpochMs, toSyncStatus } from '../rowFunctions';
import type { LocalRow, LocalTables } from '../schema';
import { surroundings } from '../surroundings';
import type { LocalSyncStatus } from '../syncTypes';

export type WorkoutRow = LocalRow<'workouts'>;
export type WorkoutChange = Change<LocalTables['workouts']['columns']>;

export const workoutRows = database.get('workouts');

/** Fills every column from the record. */
export const hydrateWorkoutRow =
  (workout: Workout, status: LocalSyncStatus): WorkoutChange =>
  (row) => {
    const title = workout.workoutTitle ?? DEFAULT_WORKOUT_TITLE;
    row.workoutId = workout.workoutId ?? '';
    row.workoutType = workout.workoutType ?? '';
    row.workoutTitle = title;
    row.workoutTitleNormalized = normalizeName(title);
    row.sourceWorkoutId = workout.sourceWorkoutId ?? '';
    row.workoutProgramId = workout.workoutProgramId ?? '';
    row.workoutProgramWeekId = '';
    row.programDayNumber = workout.dayNumber ?? 0;
    row.programDayType = workout.programDayType ?? '';
    row.workoutLogStartedAt = toEpochMs(workout.workoutLogStartedAt);
    row.workoutLogEndedAt = toEpochMs(workout.workoutLogEndedAt);
    row.workoutLogTimerStartedAt = toEpochMs(workout.workoutLogTimerStartedAt);
    row.workoutLogDuration = workout.workoutLogDuration ?? 0;
    row.startingExerciseSerial = workout.startingExerciseSerial ?? '';
    row.finalExerciseSerial = workout.finalExerciseSerial ?? '';
    row.updatedAt = toEpochMs(workout.updatedAt) || surroundings.now();
    row.deletedAt = 0;
    row.localSyncStatus = status;
    row.syncAction = workout.syncAction ?? '';
    row.payload = JSON.stringify(workout);
  };

export const parsePayload = ({ payload }: Pick<WorkoutRow, 'payload'>) => parseJsonSafely<Workout>(payload);

/** One row for each id, tombstones included: of several, the one that deduplication keeps. */
export async function getWorkoutRowsByIds(ids: readonly string[]): Promise<Map<string, WorkoutRow>> {
  const byId = new Map<string, WorkoutRow>();
  if (ids.length === 0) return byId;
  for (const row of await workoutRows.query(where('workout_id', 'in', ids)).fetch()) {
    const other = byId.get(row.workoutId);
    if (!other || decideDedupeKeep([row, other]) === row.id) byId.set(row.workoutId, row);
  }
  return byId;
}

/** One item of a list of workouts. Its signature changes with the record and with its status. */
export interface LocalWorkoutDetail {
  workout: Workout;
  localSyncStatus: LocalSyncStatus;
  isDirty: boolean;
  signature: string;
}

export function toLocalWorkoutDetail(row: WorkoutRow): LocalWorkoutDetail | null {
  const workout = parsePayload(row);
  const localSyncStatus = toSyncStatus(row.localSyncStatus);
  return (
    workout && {
      workout,
      localSyncStatus,
      isDirty: localSyncStatus !== 'synced',
      signature: `${row.payload}|${localSyncStatus}`,
    }
  );
}
