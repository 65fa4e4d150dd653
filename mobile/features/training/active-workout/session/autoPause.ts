import { pauseLog } from '@corvanta/shared/src/workout/logTimer';
import { sessionState } from '#/lib/session/sessionState';
import { activeWorkoutStore } from '../activeWorkoutStore';
import { hasUnsavedChanges, showStoredWorkout } from './workoutSaver';

/** The person's setting is in minutes; 0 never pauses. */
export const getAutoPauseSeconds = () =>
  (sessionState.getSnapshot().authData?.userInfo.autoStopAbandonedWorkouts ?? 0) * 60;

/**
 * A workout that was forgotten ends its stretch when the app was left. That alone is not saved: as a change of this
 * device it would open the log again that another one has finished meanwhile.
 */
export function pauseIfAbandoned(leftAtMs: number, nowMs: number) {
  const threshold = getAutoPauseSeconds();
  if (threshold <= 0 || nowMs - leftAtMs < threshold * 1000) return;
  const log = activeWorkoutStore.getSnapshot();
  if (!log) return;
  const paused = pauseLog(log, leftAtMs, { automatically: true });
  if (hasUnsavedChanges()) activeWorkoutStore.set(paused);
  else showStoredWorkout(paused);
}
