import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { openNewLog } from './openNewLog';

/** Opens a workout without exercises. */
export async function startEmptyWorkout(nowMs = Date.now()): Promise<void> {
  const now = new Date(nowMs).toISOString();
  const log: Workout = {
    workoutId: createUuidV7(),
    workoutType: 'Log',
    workoutTitle: null,
    workoutData: [],
    workoutLogStartedAt: null,
    createdAt: now,
    updatedAt: now,
  };
  await openNewLog(log, nowMs);
}
