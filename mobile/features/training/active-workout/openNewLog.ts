import { startLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { forgetSession } from './activeWorkoutStore';
import { takeUpWorkoutData } from './session/restoreWorkout';
import { showNewLog } from './session/workoutSaver';
import { getStoredAutoStartTimerSync } from './workoutPreferences';

/**
 * Shows a new log, starts its timer if the person wants that, and stores it. A device that is full doesn't keep anybody
 * from training: the log stays open, and is stored once there is room.
 */
export async function openNewLog(log: Workout, nowMs: number): Promise<Workout> {
  const workout = {
    ...(getStoredAutoStartTimerSync() ? startLog(log, nowMs) : log),
    workoutData: takeUpWorkoutData(log.workoutData ?? []),
  };
  forgetSession();
  await showNewLog(workout);
  return workout;
}
