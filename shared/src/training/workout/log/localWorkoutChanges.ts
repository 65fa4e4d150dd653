import {
  createOfflineWorkoutDraft,
  type NewRecord,
  type WorkoutDraft,
} from '../createOfflineWorkoutDraft.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../Workout.ts';
import { getNetExerciseCount } from '../workoutDataTypes.ts';
import { workoutHasLoggedProgress } from './loggedProgress.ts';

/** The local database as far as it is there: a missing function turns its step off. */
export interface LocalWorkouts {
  queryLocalWorkouts?: (options: { onlyActiveLog: true }) => Promise<readonly Workout[]>;
  markLocalWorkoutDeleted?: (workoutId: string) => Promise<unknown>;
  saveLocalWorkout?: (workout: Workout, options: { syncStatus: 'pending_create' }) => Promise<unknown>;
  syncDatabase?: (options: Record<string, never>) => Promise<unknown>;
}

/** True once the workout is marked deleted and a sync is asked for. */
export async function markWorkoutDeletedLocallyAndSync(
  workoutId: string,
  { markLocalWorkoutDeleted, syncDatabase }: Omit<LocalWorkouts, 'queryLocalWorkouts' | 'saveLocalWorkout'>,
): Promise<boolean> {
  const id = workoutId.trim();
  if (!id || !markLocalWorkoutDeleted) return false;
  await markLocalWorkoutDeleted(id);
  requestSync(syncDatabase);
  return true;
}

/**
 * Discards the given log, and the other open ones in which nothing is logged. Tells which could not be marked and never
 * rejects.
 */
export async function markActiveWorkoutsDeletedLocallyAndSync(
  { workoutLogId }: { workoutLogId?: string | null | undefined },
  { queryLocalWorkouts, markLocalWorkoutDeleted, syncDatabase }: Omit<LocalWorkouts, 'saveLocalWorkout'>,
): Promise<{ markedIds: string[]; failedIds: string[] }> {
  const activeLogs = await queryLocalWorkouts?.({ onlyActiveLog: true }).catch(() => []);
  const empty = (activeLogs ?? []).filter((log) => !workoutHasLoggedProgress(log));
  const ids = [...empty.map((log) => log.workoutId), workoutLogId].map((id) => id?.trim() ?? '');
  const candidates = [...new Set(ids)].filter(Boolean);
  if (!markLocalWorkoutDeleted) return { markedIds: [], failedIds: candidates };
  const markedIds: string[] = [];
  const failedIds: string[] = [];
  for (const id of candidates) {
    try {
      await markLocalWorkoutDeleted(id);
      markedIds.push(id);
    } catch {
      failedIds.push(id);
    }
  }
  if (markedIds.length > 0) requestSync(syncDatabase);
  return { markedIds, failedIds };
}

/** What is known about a workout when it is finished. */
export interface FinishedWorkout {
  workoutLogId: string;
  workoutTitle?: string | null;
  exercises: WorkoutDataEntry[];
  workoutLogStartedAt: string | null;
  workoutLogEndedAt: string;
  elapsedSeconds: number;
  /** Whether others may see it. */
  showInFeed?: boolean;
  workoutDescription?: string | null;
  pushupBattleResult?: Workout['pushupBattleResult'];
}

interface FinishedLogStore extends Pick<LocalWorkouts, 'syncDatabase'> {
  getLocalWorkoutById?: (workoutId: string) => Promise<Workout | null>;
  saveLocalWorkout?: (workout: Workout, options?: { basedOn: Workout }) => Promise<unknown>;
}

/**
 * Stores a workout as a finished log and asks for a sync. Returns false without a local database. All other fields
 * of the record stay, such as the program day that it was started from.
 */
export async function persistWorkoutFinishLocally(
  finished: FinishedWorkout,
  { getLocalWorkoutById, saveLocalWorkout, syncDatabase }: FinishedLogStore,
): Promise<boolean> {
  if (!saveLocalWorkout) return false;
  const { workoutLogId, workoutTitle, exercises, elapsedSeconds, pushupBattleResult, ...times } = finished;
  await saveLocalWorkout({
    ...(await getLocalWorkoutById?.(workoutLogId)),
    workoutId: workoutLogId,
    workoutType: 'Log',
    ...(workoutTitle && { workoutTitle }),
    ...(pushupBattleResult && { pushupBattleResult }),
    ...times,
    workoutData: exercises,
    workoutLogTimerStartedAt: null,
    workoutLogDuration: elapsedSeconds,
  });
  requestSync(syncDatabase);
  return true;
}

/** Stores whether others may see a log; null when the device doesn't hold it. */
export async function persistWorkoutShowInFeedLocally(
  workoutId: string,
  showInFeed: boolean,
  { getLocalWorkoutById, saveLocalWorkout }: Omit<FinishedLogStore, 'syncDatabase'>,
): Promise<Workout | null> {
  const stored = await getLocalWorkoutById?.(workoutId);
  if (!stored || !saveLocalWorkout) return null;
  const changed = { ...stored, showInFeed };
  await saveLocalWorkout(changed, { basedOn: stored });
  return changed;
}

type NewTemplate = Omit<WorkoutDraft, 'workoutType'>;

/** A new template, or null if it has no exercise. */
export function buildCreatedWorkoutTemplatePayload(template: NewTemplate, record: NewRecord): Workout | null {
  if (getNetExerciseCount(template.workoutData) === 0) return null;
  const { workoutBackgroundImage = null } = template;
  return createOfflineWorkoutDraft({ ...template, workoutBackgroundImage, workoutType: 'Template' }, record);
}

/** Stores a new template and asks for a sync. Returns null if nothing was stored. */
export async function persistWorkoutTemplateCreateLocally(
  template: NewTemplate,
  record: NewRecord,
  { saveLocalWorkout, syncDatabase }: Pick<LocalWorkouts, 'saveLocalWorkout' | 'syncDatabase'>,
): Promise<Workout | null> {
  const workout = buildCreatedWorkoutTemplatePayload(template, record);
  if (!workout || !saveLocalWorkout) return null;
  await saveLocalWorkout(workout, { syncStatus: 'pending_create' });
  requestSync(syncDatabase);
  return workout;
}

/** This doesn't wait for the sync. If it fails, the next one does the work. */
function requestSync(syncDatabase: LocalWorkouts['syncDatabase']) {
  syncDatabase?.({}).catch(() => undefined);
}
