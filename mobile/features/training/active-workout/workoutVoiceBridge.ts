import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { getElapsedSeconds, getLogState } from '@corvanta/shared/src/training/workout/log/logTimer';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { activeWorkoutStore, lastCompletionStore, restStore, workoutViewStore } from './activeWorkoutStore';
import { hasRestoredStore } from './session/followActiveLog';
import { saveAndSync } from './session/workoutSaver';
import { completeThroughSet, skipExercise } from './setCompletion';
import { startEmptyWorkout } from './startEmptyWorkout';
import {
  endRest,
  extendRest,
  focusEntry,
  pauseWorkoutTimer,
  resumeWorkoutTimer,
  setEntryCollapsed,
  startRest,
  startWorkoutTimer,
  updateEntries,
  updateSets,
} from './workoutActions';
import { getStoredFocusModeSync } from './workoutPreferences';
import { removeExercise, workoutEditor } from './workoutEditor';

/** The open workout as it is at this moment, for the voice assistant. */
interface OpenWorkout {
  isOpen: boolean;
  exercises: readonly WorkoutDataEntry[];
  measurementSystem: MeasurementSystem;
  workoutTitle: string;
  timerStartedAt: string | null;
  isTimerRunning: boolean;
  elapsedSeconds: number;
  /** Epoch milliseconds; null while no rest runs. */
  restTimerEndsAtMs: number | null;
  /** The workout shows one exercise at a time. */
  focusModeEnabled: boolean;
  focusedEntryKey: string | null;
  workoutLogId: string | null;
  /** The set that was ticked last, by hand or by voice. */
  lastCompletion: ReturnType<typeof lastCompletionStore.getSnapshot>;
}

/** What the assistant does to it: what the cards do, without the questions that those ask on screen. */
const operations = {
  handleUpdateSet: workoutEditor.handleUpdateSet,
  handleAddSet: workoutEditor.handleAddSet,
  handleRemoveSet: workoutEditor.handleRemoveSet,
  handleUpdateNotes: workoutEditor.handleUpdateNotes,
  handleUngroupExercise: workoutEditor.handleUngroupExercise,
  removeExercise,
  skipExercise,
  completeThroughSet,
  updateEntries,
  updateSets,
  startRest,
  extendRest,
  endRest,
  startWorkoutTimer,
  pauseWorkoutTimer,
  resumeWorkoutTimer,
  startEmptyWorkout,
  saveAndSync,
  showExercise(entryKey: string) {
    setEntryCollapsed(entryKey, false);
    focusEntry(entryKey);
  },
};

export type GptWorkoutBridge = OpenWorkout & typeof operations;

/** Nothing until the device has said whether a workout is open. */
export function getGptWorkoutBridge(nowMs = Date.now()): GptWorkoutBridge | null {
  if (!hasRestoredStore.getSnapshot()) return null;
  const log = activeWorkoutStore.getSnapshot();
  const rest = restStore.getSnapshot();
  return {
    isOpen: log !== null,
    exercises: log?.workoutData ?? [],
    measurementSystem: getCurrentMeasurementSystem(),
    workoutTitle: log?.workoutTitle ?? '',
    timerStartedAt: log?.workoutLogStartedAt ?? null,
    isTimerRunning: log !== null && getLogState(log) === 'running',
    elapsedSeconds: log ? getElapsedSeconds(log, nowMs) : 0,
    restTimerEndsAtMs: rest && rest.endsAtMs > nowMs ? rest.endsAtMs : null,
    focusModeEnabled: getStoredFocusModeSync(),
    focusedEntryKey: workoutViewStore.getSnapshot().focusedEntryKey,
    workoutLogId: log?.workoutId ?? null,
    lastCompletion: lastCompletionStore.getSnapshot(),
    ...operations,
  };
}
