import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';
import { toSetValues, type WatchSetValues } from '@corvanta/shared/src/watch/watchSetValues';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { activeWorkoutStore, getActiveEntries } from './activeWorkoutStore';
import { finishWorkout } from './finishWorkout';
import { saveAndSync } from './session/workoutSaver';
import { completeThroughSet, skipExercise } from './setCompletion';
import { pauseWorkoutTimer, resumeWorkoutTimer } from './workoutActions';
import { workoutEditor } from './workoutEditor';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What the watch asks of the workout. Its values are stored ones and are written as they come. */
export type WatchWorkoutAction = { workoutLogId: string } & (
  | ({ type: 'completeSet'; exercisePayloadIndex: number; setNumber: number } & WatchSetValues)
  | {
      type: 'updateSet';
      exercisePayloadIndex: number;
      setNumber: number;
      measurementCode: string;
      value: MeasurementValue;
    }
  | { type: 'skipExercise'; exercisePayloadIndex: number }
  | { type: 'pauseWorkout' | 'resumeWorkout' | 'finishWorkout' }
);

/**
 * Does to the open workout what a press on the phone would, and answers once it is stored. Null when the action is about
 * another workout: the watch's bridge then changes the stored one.
 */
export async function runWatchAction(action: WatchWorkoutAction): Promise<WatchRpcResult | null> {
  const before = activeWorkoutStore.getSnapshot();
  if (before?.workoutId !== action.workoutLogId) return null;
  if (action.type === 'finishWorkout') {
    // A failure leaves the workout open on the phone, where the person sees it.
    const finished = await finishWorkout().catch(reportUnexpected);
    return finished ? { ok: true, reason: 'live' } : { ok: false };
  }
  if (action.type === 'pauseWorkout') pauseWorkoutTimer();
  else if (action.type === 'resumeWorkout') resumeWorkoutTimer();
  else if ('exercisePayloadIndex' in action) changeExercise(action);
  if (activeWorkoutStore.getSnapshot() === before) return { ok: true, reason: 'no-op' };
  await saveAndSync();
  return { ok: true, reason: 'live' };
}

function changeExercise(action: Extract<WatchWorkoutAction, { exercisePayloadIndex: number }>) {
  const entry = getActiveEntries()[action.exercisePayloadIndex];
  if (!entry) return;
  const entryKey = getWorkoutEntryKey(entry);
  if (action.type === 'skipExercise') {
    skipExercise(entryKey);
    return;
  }
  const { setNumber } = action;
  const set = entry.exerciseData?.find((one) => one.setNumber === setNumber);
  if (!set) return;
  if (action.type === 'completeSet') completeThroughSet(entryKey, setNumber, toSetValues(set, action));
  else if (findMeasurement(set, action.measurementCode)) {
    workoutEditor.handleUpdateSet(entryKey, setNumber, action.measurementCode, action.value);
  }
}
