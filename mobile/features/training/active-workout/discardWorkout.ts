import { deleteWorkoutLog } from '@corvanta/shared/src/api/client/deleteWorkoutLog.generated';
import { markActiveWorkoutsDeletedLocallyAndSync } from '@corvanta/shared/src/training/workout/log/localWorkoutChanges';
import { optional } from '#/db/optional';
import { hearFromOthers } from '#/db/sync/hearFromOthers';
import { getFailureMessage, getFailureStatus } from '#/lib/client/apiErrors';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { reporter } from '#/lib/reporting/reporter';
import { activeWorkoutStore } from './activeWorkoutStore';
import { closeWorkout } from './session/closeWorkout';
import { noteEndedHere, tellEndedElsewhere } from './session/endedElsewhere';
import { saveOpenWorkout, settleWorkout } from './session/workoutSaver';
import { announceWorkoutEnded } from '#/shell/requests/workoutEnded';

/** Throws the open workout away. False when the device could not: then it stays. */
export async function discardWorkout(): Promise<boolean> {
  const workout = activeWorkoutStore.getSnapshot();
  const workoutId = workout?.workoutId;
  try {
    // If another device has finished the workout, the last ticks belong to it.
    await saveOpenWorkout();
    await hearFromOthers();
    const { stored, isFinalized } = await settleWorkout(async () => {
      const stored = workoutId ? await optional.getLocalWorkoutById(workoutId).catch(() => null) : null;
      const isFinalized = workoutId
        ? await optional.isWorkoutLocallyFinalized(workoutId).catch(() => false)
        : false;
      if (!isFinalized) noteEndedHere(workoutId);
      // If it was finished on the watch or another device, it belongs to the history and stays.
      await deleteOnDevice(isFinalized ? null : workoutId);
      return { stored, isFinalized };
    });
    await closeWorkout();
    if (stored?.workoutLogEndedAt) tellEndedElsewhere(stored);
    else if (workout) void announceWorkoutEnded({ how: 'discarded', workout });
    if (workoutId && !isFinalized) void deleteOnServer(workoutId, stored?.serverUpdatedAt);
    return true;
  } catch (error) {
    reporter.captureException(error, {
      tags: { feature: 'workout', cause: 'local_discard_failed' },
      extra: { workoutLogId: workoutId },
    });
    return false;
  }
}

async function deleteOnDevice(workoutLogId: string | null | undefined) {
  const { markedIds, failedIds } = await markActiveWorkoutsDeletedLocallyAndSync(
    { workoutLogId },
    { ...optional, syncDatabase: async () => requestDeferredDatabaseSync() },
  );
  if (failedIds.length > 0) {
    throw new Error(`Failed to persist workout discard tombstones: ${failedIds.join(', ')}`);
  }
  reporter.addBreadcrumb({
    category: 'workout.lifecycle',
    level: 'info',
    message: 'local workout discard committed',
    data: { workoutLogId, markedIds },
  });
}

/** The pushed deletion does the same later, so a failure changes nothing. */
async function deleteOnServer(workoutId: string, version: string | null | undefined) {
  try {
    await deleteWorkoutLog(workoutId, { version }, { once: {} });
  } catch (error) {
    const isGone =
      [401, 403, 404, 409].includes(getFailureStatus(error) ?? 0) ||
      /not found/i.test(getFailureMessage(error));
    if (!isGone) console.warn('Failed to discard workout online, deleting locally:', error);
  }
}
