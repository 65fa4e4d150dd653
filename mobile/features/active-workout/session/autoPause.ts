import { pauseLog } from '@corvanta/shared/src/workout/logTimer';
import { sessionState } from '#/lib/session/sessionState';
import { activeWorkoutStore } from '../activeWorkoutStore';

/** The person's setting is in minutes; 0 never pauses. */
export const getAutoPauseSeconds = () =>
  (sessionState.getSnapshot().authData?.userInfo.autoStopAbandonedWorkouts ?? 0) * 60;

/** A workout that was forgotten ends its stretch when the app was left. */
export function pauseIfAbandoned(leftAtMs: number, nowMs: number) {
  const threshold = getAutoPauseSeconds();
  if (threshold <= 0 || nowMs - leftAtMs < threshold * 1000) return;
  activeWorkoutStore.update((log) => log && pauseLog(log, leftAtMs, { automatically: true }));
}
