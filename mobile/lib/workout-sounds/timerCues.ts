/** A sound and the time at which it plays. */
export interface TimerCue {
  atMs: number;
  play: () => void;
}

const MOST_LATE_MS = 1500;

/**
 * Plays each cue once at its time. Cues that are far too late, as after the device slept, are left out. Returns a
 * function that cancels the rest.
 */
export function scheduleTimerCues(cues: readonly TimerCue[]): () => void {
  const now = Date.now();
  const timers = cues.map(({ atMs, play }) =>
    setTimeout(
      () => {
        if (Date.now() - atMs <= MOST_LATE_MS) play();
      },
      Math.max(0, atMs - now),
    ),
  );
  return () => timers.forEach(clearTimeout);
}
