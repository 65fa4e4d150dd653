import { pauseForgottenLog, pauseLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import { sessionState } from '#/lib/session/sessionState';
import { activeWorkoutStore } from '../activeWorkoutStore';
import { getLastChangeMs, hasUnsavedChanges, showStoredWorkout } from './workoutSaver';

/** The person's setting is in minutes; 0 never pauses. */
export const getAutoPauseSeconds = () =>
  (sessionState.getSnapshot().authData?.userInfo.autoStopAbandonedWorkouts ?? 0) * 60;

/**
 * Stops the timer of a forgotten workout at the time when the app was left. This alone isn't saved, because it would
 * reopen a log that another device has finished in the meantime. The next change saves it, too.
 */
export function pauseIfAbandoned(leftAtMs: number, nowMs: number) {
  const threshold = getAutoPauseSeconds();
  const isAbandoned = threshold > 0 && nowMs - leftAtMs >= threshold * 1000;
  const log = activeWorkoutStore.getSnapshot();
  if (!log) return;
  const paused = isAbandoned
    ? pauseLog(log, leftAtMs, { automatically: true })
    : pauseForgottenLog(log, getLastChangeMs(), nowMs);
  if (paused === log) return;
  if (hasUnsavedChanges()) activeWorkoutStore.set(paused);
  else showStoredWorkout(paused, log);
}
