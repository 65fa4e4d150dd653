import { joinWorkouts } from '@corvanta/shared/src/training/workout/joining/joinWorkouts';
import { pauseForgottenLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import { normalizeExerciseGroups } from '@corvanta/shared/src/training/workout/normalizeExerciseGroups';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import {
  resolveRestoredDraftTimer,
  type SavedTimer,
} from '@corvanta/shared/src/training/workout/log/resolveRestoredDraftTimer';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { orderEntries, takeUpEntries } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { Rest } from '../activeWorkoutStore';
import { getWorkoutProgramInfoFromWorkout, toProgramInfo, type WorkoutProgramInfo } from '../programInfo';

/** The open workout as the device keeps it beside the database. */
export interface SavedWorkoutState extends SavedTimer {
  exercises?: WorkoutDataEntry[];
  workoutLogId?: string | null;
  workoutTitle?: string | null;
  workoutProgramInfo?: WorkoutProgramInfo | null;
  workoutLogStartedAt?: string | null;
  /** When the snapshot was changed. Null if the database row already had everything. */
  changedAt?: string | null;
  /** When the row was changed that the snapshot goes on from. */
  basedOn?: string | null;
  /** What that row had, if the snapshot has more: another device's sets may join the row without changing its time. */
  exercisesBefore?: WorkoutDataEntry[] | undefined;
  rest?: Rest | null;
  collapsed?: Record<string, boolean>;
  focusedEntryKey?: string | null;
}

/**
 * Decides whether the snapshot or the log's row is newer. Without a row the snapshot may only come back if the
 * workout was neither finished nor deleted since.
 */
export function isSnapshotCurrent(
  saved: SavedWorkoutState | null,
  log: Workout | null,
  isSavedFinalized: boolean,
): saved is SavedWorkoutState {
  if (!saved?.workoutLogId || !Array.isArray(saved.exercises)) return false;
  if (!log) return !isSavedFinalized;
  const isNewer = Date.parse(saved.savedAt ?? '') >= (Date.parse(log.updatedAt ?? '') || 0);
  return saved.workoutLogId === log.workoutId && (isNewer || hasUnstoredChanges(saved, log));
}

/**
 * Whether the snapshot has changes that the row doesn't. If not, the row's exercises count, because another device
 * may have logged some of them.
 */
export function hasUnstoredChanges(saved: SavedWorkoutState, log: Workout | null): boolean {
  if (!log) return true;
  if (saved.exercisesBefore) return true;
  const { changedAt = saved.savedAt, basedOn } = saved;
  // Another device may have changed the row after this one was left: then the times say nothing.
  if (basedOn && changedAt) return changedAt !== log.updatedAt;
  return Date.parse(changedAt ?? '') > (Date.parse(log.updatedAt ?? '') || 0);
}

/** A snapshot whose row another device has changed meanwhile is joined with it: what either has logged stays. */
export function withNewsOf(log: Workout | null, saved: SavedWorkoutState): SavedWorkoutState {
  const { exercises, exercisesBefore, basedOn, changedAt } = saved;
  const isCurrent = !exercisesBefore && (!basedOn || basedOn === log?.updatedAt);
  if (!log || !exercises || isCurrent) return saved;
  const before = exercisesBefore ? { ...log, workoutData: exercisesBefore } : null;
  const typed = { ...log, workoutData: exercises, updatedAt: changedAt ?? basedOn ?? '' };
  return { ...saved, exercises: joinWorkouts(before, log, typed).workoutData ?? [] };
}

interface RestoreOptions {
  nowMs: number;
  autoPauseSeconds: number;
}

/** The workout to go on with, from its row, its snapshot or both. */
export function restoreWorkout(
  saved: SavedWorkoutState | null,
  log: Workout | null,
  { nowMs, autoPauseSeconds }: RestoreOptions,
): Workout | null {
  const workoutId = saved?.workoutLogId ?? log?.workoutId;
  if (!workoutId) return null;
  const startedAt = saved?.workoutLogStartedAt ?? log?.workoutLogStartedAt ?? null;
  const timer = resolveRestoredDraftTimer(saved, {
    fallbackElapsed: log?.workoutLogDuration,
    hasStartedAt: Boolean(startedAt),
    nowMs,
    autoPauseThresholdSeconds: autoPauseSeconds,
    timerStartedAt: log?.workoutLogTimerStartedAt,
  });
  const program = (log && getWorkoutProgramInfoFromWorkout(log)) ?? toProgramInfo(saved?.workoutProgramInfo);
  const changedAt = [saved?.changedAt, log?.updatedAt].map((time) => Date.parse(time ?? '') || 0);
  const workout: Workout = {
    ...log,
    workoutId,
    workoutType: 'Log',
    workoutTitle: saved?.workoutTitle || log?.workoutTitle || null,
    ...(program && {
      workoutProgramId: program.programId,
      dayNumber: program.dayNumber,
      weekNumber: program.weekNumber,
    }),
    workoutData: takeUpWorkoutData(saved?.exercises ?? log?.workoutData ?? []),
    workoutLogStartedAt: startedAt,
    workoutLogDuration: timer.elapsed,
    workoutLogTimerStartedAt: timer.isRunning ? new Date(nowMs).toISOString() : null,
    workoutLogAutoPaused: timer.autoPaused,
  };
  return pauseForgottenLog(workout, Math.max(...changedAt) || nowMs, nowMs);
}

/**
 * Entries as the store holds them. Sets without a number would lose what is typed into them, and what an earlier version
 * stored without reading it field by field would keep the workout from being drawn.
 */
export function takeUpWorkoutData(entries: readonly WorkoutDataEntry[]) {
  const { workoutData = [] } = readWorkout({ workoutData: entries });
  return normalizeExerciseGroups(takeUpEntries(orderEntries(workoutData)));
}
