import {
  arrangeEntries,
  pairEntries,
  type GroupMembership,
} from '@corvanta/shared/src/workout/arrangeEntries';
import { getLogState, pauseLog, resumeLog, startLog } from '@corvanta/shared/src/workout/logTimer';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { activeWorkoutStore, restStore } from './activeWorkoutStore';

/** What the screen, the player views and the bridges do to the open workout as a whole. */

export function startWorkoutTimer(nowMs = Date.now()) {
  activeWorkoutStore.update((log) => (log && !log.workoutLogStartedAt ? startLog(log, nowMs) : log));
}

export function pauseWorkoutTimer(nowMs = Date.now()) {
  activeWorkoutStore.update((log) => log && pauseLog(log, nowMs));
}

export function resumeWorkoutTimer(nowMs = Date.now()) {
  activeWorkoutStore.update((log) =>
    log?.workoutLogStartedAt && getLogState(log) === 'paused' ? resumeLog(log, nowMs) : log,
  );
}

export function startRest(seconds: number, entryKey: string | null, nowMs = Date.now()) {
  restStore.set({ startedAtMs: nowMs, endsAtMs: nowMs + seconds * 1000, entryKey });
}

export const endRest = () => restStore.set(null);

/** Applies a drop: the new order of all keys and, where the drop forces one, the group it ends in. */
export const arrangeExercises = (order: readonly string[], membership?: GroupMembership) =>
  updateEntries((entries) => arrangeEntries(entries, order, membership));

export const groupExercises = (entryKey: string, withEntryKey: string) =>
  updateEntries((entries) => pairEntries(entries, [entryKey, withEntryKey]));

export function updateEntries(change: (entries: WorkoutDataEntry[]) => WorkoutDataEntry[]) {
  activeWorkoutStore.update((log) => {
    if (!log) return log;
    const entries = log.workoutData ?? [];
    const changed = change(entries);
    return changed === entries ? log : { ...log, workoutData: changed };
  });
}
