import { onBackgroundTick } from '#/platform/audio/backgroundAudio';

/** A sound and the time at which it plays. */
export interface TimerCue {
  atMs: number;
  play: () => void;
}

const MOST_LATE_MS = 1500;

/**
 * Plays each cue once at its time. Timers are held back while the app is in the background, so its ticks fire cues too.
 * Cues that are far too late, as after the device slept, are left out. Returns a function that cancels the rest.
 */
export function scheduleTimerCues(cues: readonly TimerCue[]): () => void {
  const pending = new Set(cues);
  const fire = (cue: TimerCue) => {
    if (pending.delete(cue) && Date.now() - cue.atMs <= MOST_LATE_MS) cue.play();
  };
  const timers = cues.map((cue) => setTimeout(() => fire(cue), Math.max(0, cue.atMs - Date.now())));
  const stopTicks = onBackgroundTick(() => {
    for (const cue of pending) if (cue.atMs <= Date.now()) fire(cue);
  });
  return () => {
    pending.clear();
    timers.forEach(clearTimeout);
    stopTicks();
  };
}
