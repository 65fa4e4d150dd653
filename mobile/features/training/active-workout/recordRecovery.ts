import {
  isRecoveryWorkoutData,
  type RecoveryActivity,
} from '@corvanta/shared/src/training/workout/recoveryActivities';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { reopenSets } from '@corvanta/shared/src/training/workout/sets/completeSets';
import {
  createRecoveryEntries,
  getRecoverySeconds,
  withRecoveryEnd,
} from '@corvanta/shared/src/training/workout/recoveryEntries';
import {
  getWorkoutEntryKey,
  hasOpenSet,
  takeUpEntries,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { getActiveEntries, getActiveEntry } from './activeWorkoutStore';
import { getRecoveryTimerStart, startRecoveryTimer, stopRecoveryTimer } from './recoveryTimers';
import { completeThroughSet } from './setCompletion';
import { focusEntry, startWorkoutTimer, updateEntries, updateSets } from './workoutActions';

/** Puts it behind the exercises, and into view. */
export function addRecovery(activity: RecoveryActivity) {
  updateEntries((entries) =>
    settleEntries([...entries, ...takeUpEntries(createRecoveryEntries(activity, entries), createUuidV4)]),
  );
  const added = getActiveEntries().at(-1);
  if (added) focusEntry(getWorkoutEntryKey(added));
}

/** Starts the timer, which goes on from what was measured before. */
export function startRecovery(entryKey: string, nowMs = Date.now()) {
  const entry = getActiveEntry(entryKey);
  if (!entry) return;
  startWorkoutTimer(nowMs);
  startRecoveryTimer(entryKey, nowMs - getRecoverySeconds(entry) * 1000);
  updateSets(entryKey, (one) => reopenSets(one, 1));
}

/** Stops the timer and ticks the entry with its time. */
export async function stopRecovery(entryKey: string, nowMs = Date.now()) {
  const seconds = await stopRecoveryTimer(entryKey, nowMs);
  if (seconds === 0) return;
  updateSets(entryKey, (entry) => withRecoveryEnd(entry, new Date(nowMs).toISOString()));
  completeThroughSet(entryKey, 1, { DURATION: seconds });
}

/** The seconds of all that is ticked or still running. */
export const countRecoverySeconds = (nowMs: number) =>
  getActiveEntries()
    .filter(isRecoveryWorkoutData)
    .reduce((sum, entry) => {
      const startedAtMs = getRecoveryTimerStart(getWorkoutEntryKey(entry));
      if (startedAtMs !== null) return sum + Math.max(0, (nowMs - startedAtMs) / 1000);
      return hasOpenSet(entry) ? sum : sum + getRecoverySeconds(entry);
    }, 0);

/** A workout that ends takes its running timers along. */
export async function stopEveryRecovery(nowMs = Date.now()) {
  for (const entry of getActiveEntries()) {
    if (isRecoveryWorkoutData(entry)) await stopRecovery(getWorkoutEntryKey(entry), nowMs);
  }
}
