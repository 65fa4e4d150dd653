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

/** Takes up the timer of a session after the app was closed; one left running for too long stops at its save. */
export function resolveRestoredDraftTimer(
  saved: SavedTimer | null | undefined,
  { fallbackElapsed, hasStartedAt, nowMs, autoPauseThresholdSeconds, timerStartedAt }: RestoreOptions,
): RestoredTimer {
  const isFromSnapshot = saved?.elapsed !== undefined;
  const before = Math.max(0, Math.floor(saved?.elapsed ?? fallbackElapsed ?? 0));
  const runningSince = isFromSnapshot ? saved.isTimerRunning && saved.savedAt : timerStartedAt;
  if (!hasStartedAt || !runningSince) {
    return { elapsed: before, isRunning: false, autoPaused: hasStartedAt && saved?.autoPaused === true };
  }
  const away = Math.max(0, Math.floor((nowMs - Date.parse(runningSince)) / 1000)) || 0;
  const isAbandoned = isFromSnapshot && autoPauseThresholdSeconds > 0 && away >= autoPauseThresholdSeconds;
  return isAbandoned
    ? { elapsed: before, isRunning: false, autoPaused: true }
    : { elapsed: before + away, isRunning: true, autoPaused: false };
}
