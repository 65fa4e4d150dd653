import { startLog } from '@corvanta/shared/src/workout/logTimer';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { optional } from '#/db/optional';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { rememberRecord, showStoredWorkout } from './session/workoutSaver';
import { getStoredAutoStartTimerSync } from './workoutPreferences';

/** Opens a workout without exercises. It is on screen before anything is written. */
export async function startEmptyWorkout(nowMs = Date.now()): Promise<void> {
  const workout = toStartedLog(
    {
      workoutId: createUuidV7(),
      workoutType: 'Log',
      workoutTitle: null,
      workoutData: [],
      workoutLogStartedAt: null,
      createdAt: new Date(nowMs).toISOString(),
      updatedAt: new Date(nowMs).toISOString(),
    },
    nowMs,
  );
  rememberRecord(workout);
  showStoredWorkout(workout);
  await optional.saveLocalWorkout?.(workout, { syncStatus: 'pending_create', syncAction: 'start' });
}

/** A new log, with its timer running if the person wants that. */
export const toStartedLog = (log: Workout, nowMs: number): Workout =>
  getStoredAutoStartTimerSync() ? startLog(log, nowMs) : log;
