/** Something to be heard at its time. */
export interface TimerCue {
  atMs: number;
  play: () => void;
}

const MOST_LATE_MS = 1500;

/** Plays each cue once when it is due; one that comes much too late, as after a sleep, is left out. Returns how to cancel. */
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
