/** What the open workout's snapshot keeps of its timer. */
export interface SavedTimer {
  /** Seconds at the time of the save. */
  elapsed?: number;
  isTimerRunning?: boolean;
  autoPaused?: boolean;
  savedAt?: string;
}

export interface RestoredTimer {
  elapsed: number;
  isRunning: boolean;
  autoPaused: boolean;
}

interface RestoreOptions {
  /** The log's own seconds, for a session without a snapshot. */
  fallbackElapsed: number | null | undefined;
  hasStartedAt: boolean;
  nowMs: number;
  /** 0 never pauses. */
  autoPauseThresholdSeconds: number;
  /** The start of the log's running stretch: a log started by voice or watch has no snapshot yet. */
  timerStartedAt?: string | null | undefined;
}

/**
 * Continues the timer of a session after the app was closed. If it has been running for too long, it stops at the
 * time of the last save.
 */
export function resolveRestoredDraftTimer(
  saved: SavedTimer | null | undefined,
  { fallbackElapsed, hasStartedAt, nowMs, autoPauseThresholdSeconds, timerStartedAt }: RestoreOptions,
): RestoredTimer {
  const elapsed = Math.max(0, Math.floor(saved?.elapsed ?? fallbackElapsed ?? 0));
  const stopped = { elapsed, isRunning: false };
  if (!hasStartedAt) return { ...stopped, autoPaused: false };

  const runningSince = saved?.savedAt ? saved.isTimerRunning && saved.savedAt : timerStartedAt;
  if (!runningSince) return { ...stopped, autoPaused: saved?.autoPaused === true };

  const away = Math.max(0, Math.floor((nowMs - Date.parse(runningSince)) / 1000)) || 0;
  // Only a snapshot says when the app was last open. Without one, the workout may have gone on all the time.
  const isAbandoned =
    Boolean(saved?.savedAt) && autoPauseThresholdSeconds > 0 && away >= autoPauseThresholdSeconds;
  if (isAbandoned) return { ...stopped, autoPaused: true };
  return { elapsed: elapsed + away, isRunning: true, autoPaused: false };
}
