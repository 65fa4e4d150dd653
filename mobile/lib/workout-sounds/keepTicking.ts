import {
  onBackgroundTick,
  startBackgroundAudio,
  stopBackgroundAudio,
} from '#/platform/audio/backgroundAudio';
import { setBackgroundPlaybackEnabled } from './workoutAudioMode';

interface Ticking {
  /** What keeps the phone awake. */
  owner: string;
  /** Shows on the lock screen meanwhile. */
  title: string;
  everyMs: number;
  onTick: () => void;
}

const owners = new Set<string>();

/** Whether a session, a timer or a guided run is under way. */
export const isAnythingTicking = () => owners.size > 0;

/**
 * For what runs by the clock and is heard, also while another app is open or the display is off. Returns a function
 * that ends it.
 */
export function keepTicking({ owner, title, everyMs, onTick }: Ticking): () => void {
  const timer = setInterval(onTick, everyMs);
  const stopTicks = onBackgroundTick(onTick);
  owners.add(owner);
  setBackgroundPlaybackEnabled(true);
  startBackgroundAudio(owner, title);
  return () => {
    clearInterval(timer);
    stopTicks();
    stopBackgroundAudio(owner);
    owners.delete(owner);
    // A run may go on after a timer, and its coach is still to be heard.
    if (owners.size === 0) setBackgroundPlaybackEnabled(false);
  };
}
