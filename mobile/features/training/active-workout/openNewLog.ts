import { startLog } from '@corvanta/shared/src/workout/logTimer';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { optional } from '#/db/optional';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { forgetSession } from './activeWorkoutStore';
import { closeWorkout } from './session/closeWorkout';
import { takeUpWorkoutData } from './session/restoreWorkout';
import { rememberRecord, showStoredWorkout } from './session/workoutSaver';
import { getStoredAutoStartTimerSync } from './workoutPreferences';

/**
 * Shows a new log, starts its timer if the person wants that, and stores it. This doesn't wait for the database. If
 * that refuses the log, it is removed again.
 */
export async function openNewLog(log: Workout, nowMs: number): Promise<Workout> {
  const workout = {
    ...(getStoredAutoStartTimerSync() ? startLog(log, nowMs) : log),
    workoutData: takeUpWorkoutData(log.workoutData ?? [], createUuidV4),
  };
  forgetSession();
  rememberRecord(workout);
  showStoredWorkout(workout);
  try {
    await optional.saveLocalWorkout(workout, { syncStatus: 'pending_create', syncAction: 'start' });
  } catch (error) {
    await closeWorkout();
    throw error;
  }
  return workout;
}
