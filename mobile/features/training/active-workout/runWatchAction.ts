import type { MeasurementValue } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/workout/workoutEntries';
import { activeWorkoutStore, getActiveEntries } from './activeWorkoutStore';
import { finishWorkout } from './finishWorkout';
import { completeThroughSet, skipExercise } from './setCompletion';
import { pauseWorkoutTimer, resumeWorkoutTimer } from './workoutActions';
import { workoutEditor } from './workoutEditor';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What the watch asks of the workout. Its values are stored ones and are written as they come. */
export type WatchWorkoutAction = { workoutLogId: string } & (
  | {
      type: 'completeSet';
      exercisePayloadIndex: number;
      setNumber: number;
      reps?: number | null;
      weightKg?: number | null;
      seconds?: number | null;
      rpe?: number | null;
    }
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

/** What the watch's kilograms and seconds may be logged as. */
export const WATCH_WEIGHT_CODES = ['WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT', 'BODYWEIGHT_MINUS_ASSISTANCE'];
export const WATCH_SECONDS_CODES = ['DURATION', 'HOLD_DURATION'];

/** False when the action is not about the open workout: the watch bridge then changes the stored one. */
export function runWatchAction(action: WatchWorkoutAction): boolean {
  if (activeWorkoutStore.getSnapshot()?.workoutId !== action.workoutLogId) return false;
  switch (action.type) {
    case 'pauseWorkout':
      pauseWorkoutTimer();
      return true;
    case 'resumeWorkout':
      resumeWorkoutTimer();
      return true;
    case 'finishWorkout':
      // A failure leaves the workout open on the phone, where the person sees it.
      finishWorkout().catch(reportUnexpected);
      return true;
    case 'completeSet':
    case 'updateSet':
    case 'skipExercise':
      return changeExercise(action);
  }
}

function changeExercise(action: Extract<WatchWorkoutAction, { exercisePayloadIndex: number }>): boolean {
  const entry = getActiveEntries()[action.exercisePayloadIndex];
  if (!entry) return false;
  const entryKey = getWorkoutEntryKey(entry);
  if (action.type === 'skipExercise') skipExercise(entryKey);
  else if (action.type === 'updateSet') {
    const { setNumber, measurementCode, value } = action;
    workoutEditor.handleUpdateSet(entryKey, setNumber, measurementCode, value);
  } else {
    const set = entry.exerciseData?.find((one) => one.setNumber === action.setNumber);
    const codes = (set?.setMeasurements ?? []).map((one) => one.measurementCode);
    const place = (candidates: readonly string[], value: number | null | undefined) => {
      const code = codes.find((one) => candidates.includes(one));
      return code !== undefined && value !== null && value !== undefined ? { [code]: value } : {};
    };
    completeThroughSet(entryKey, action.setNumber, {
      ...place(['REPS'], action.reps),
      ...place(WATCH_WEIGHT_CODES, action.weightKg),
      ...place(WATCH_SECONDS_CODES, action.seconds),
      ...place(['RPE'], action.rpe),
    });
  }
  return true;
}
