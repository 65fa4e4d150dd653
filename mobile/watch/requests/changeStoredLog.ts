/*
 * Applies an action from the watch to the log that the device stores as its current workout. A
 * finish goes straight to storeFinishedLog; the other actions pass through changeLog, for the log
 * as a whole, and changeEntry, for one exercise. Both hand back the very object they were given
 * when nothing changes, and changeStoredLog decides by that identity whether to save. Changes are
 * made on copies, because the log as it was read is still needed for the save.
 */
import { toStoredMeasurementValue } from '@corvanta/shared/src/training/measurements/enteredValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';
import { toSetValues } from '@corvanta/shared/src/watch/watchSetValues';
import { completeSets } from '@corvanta/shared/src/training/workout/sets/completeSets';
import { finishLog, pauseLog, resumeLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import { setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import type { WatchWorkoutAction } from '#/features/training/active-workout/runWatchAction';
import { storeFinishedLog } from '#/features/training/active-workout/storeFinishedLog';
import { heartRateForCompletedSet } from '#/features/training/active-workout/workoutSources';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';

/** Changes the device's current log while the phone's screen shows another workout, or none. */
export async function changeStoredLog(action: WatchWorkoutAction): Promise<WatchRpcResult> {
  const log = await optional.getCurrentActiveLocalWorkout();
  const { workoutLogId, type } = action;
  // Without a current log the left side is undefined, so that case gets the same refusal as a
  // wrong id.
  if (log?.workoutId !== workoutLogId) return { ok: false, reason: 'no-matching-workout' };
  if (type === 'finishWorkout') {
    await storeFinishedLog({ ...finishLog(log, Date.now()), workoutId: workoutLogId });
    return { ok: true };
  }
  const changed = changeLog(log, action);
  // This compares identity, not content: a helper that returned an equal copy would cause a
  // needless save and sync.
  if (changed === log) return { ok: true, reason: 'no-op' };
  // What another device has stored meanwhile stays.
  await optional.saveLocalWorkout(changed, { basedOn: log });
  requestDeferredDatabaseSync();
  return { ok: true };
}

function changeLog(log: Workout, action: Exclude<WatchWorkoutAction, { type: 'finishWorkout' }>): Workout {
  if (action.type === 'pauseWorkout') return pauseLog(log, Date.now());
  if (action.type === 'resumeWorkout') return resumeLog(log, Date.now());
  if (!('exercisePayloadIndex' in action)) return log;
  const entries = log.workoutData ?? [];
  // An index that is NaN or out of range gives undefined here. Then changed is undefined too, the
  // comparison below holds, and the log comes back as it was.
  const entry = entries[action.exercisePayloadIndex];
  const changed = entry && changeEntry(entry, action, Boolean(log.workoutLogStartedAt));
  return changed === entry
    ? log
    : { ...log, workoutData: entries.map((one) => (one === entry && changed ? changed : one)) };
}

function changeEntry(
  entry: WorkoutDataEntry,
  action: Extract<WatchWorkoutAction, { exercisePayloadIndex: number }>,
  isStarted: boolean,
): WorkoutDataEntry {
  // Skipping completes the exercise's sets and leaves it in the workout.
  if (action.type === 'skipExercise') return completeSets(entry, { upTo: 'all' });
  const { setNumber } = action;
  // The number is compared with what setNumberOf gives for each set, so it must not be used as an
  // index into the array.
  const set = entry.exerciseData?.find((one, index) => setNumberOf(one, index) === setNumber);
  if (!set) return entry;
  if (action.type === 'completeSet') {
    const heartRate = heartRateForCompletedSet();
    // Sets before this one are completed too, with their planned values; the values of the action
    // belong to this set alone.
    return completeSets(entry, { upTo: setNumber, values: toSetValues(set, action), heartRate });
  }
  const { measurementCode, value } = action;
  const stored = toStoredMeasurementValue(value);
  const measurement = set.setMeasurements?.find((one) => one.measurementCode === measurementCode);
  if (!measurement) return entry;
  // Before the start, what is entered is a plan.
  const entered = {
    ...measurement,
    ...(isStarted ? { measurementValue: stored } : { measurementPlaceholder: stored }),
  };
  // Only the measurement that was found is replaced. The empty list merely satisfies the type,
  // since a measurement can't be found without a list.
  const setMeasurements = set.setMeasurements?.map((one) => (one === measurement ? entered : one)) ?? [];
  const exerciseData = entry.exerciseData?.map((one) => (one === set ? { ...one, setMeasurements } : one));
  return exerciseData ? { ...entry, exerciseData } : entry;
}
