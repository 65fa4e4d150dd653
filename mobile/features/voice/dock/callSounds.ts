import { createSoundPlayer } from '#/platform/audio/audio';
import { ensureWorkoutAudioMode } from '#/lib/workout-sounds/workoutAudioMode';
import { isWatchVoiceSessionLive } from '../watch/voiceState';
import { dock, isVoiceCallStyle } from './dockState';
import barbell1 from './sounds/barbell1.wav';
import barbell2 from './sounds/barbell2.wav';
import barbell3 from './sounds/barbell3.wav';
import CALL_DONE_CUE from './sounds/done.wav';
import CALL_ENDED_TONE from './sounds/ended.wav';
import CALL_FAILED_CUE from './sounds/failed.wav';
import CALL_OPENED_TONE from './sounds/opened.wav';

export type Cue = 'done' | 'failed';

/** The same cue sounds again only after this time. */
const CUE_GAP_MS = 700;
const CLANK_GAP_MS = 900;
const RELEASE_AFTER_MS = 3000;
/** Phrases in a row that nobody understood and that still make a sound. */
export const MISSES_SOUNDED = 2;

const CLANKS = [barbell1, barbell2, barbell3];

export const cueSounds = (cue: Cue, last: { cue: Cue; at: number } | null, now: number) =>
  !last || last.cue !== cue || now - last.at >= CUE_GAP_MS;

/** A sound that fails is never an error. */
function play(sound: string | number, volume: number) {
  try {
    const player = createSoundPlayer(sound, { volume });
    player.play();
    setTimeout(player.release, RELEASE_AFTER_MS);
  } catch {
    // Nobody needs it.
  }
}

let lastClankAt = -Infinity;

/** A plate meets the bar. */
export function playPlateClank(now = Date.now(), random = Math.random) {
  if (now - lastClankAt < CLANK_GAP_MS) return;
  lastClankAt = now;
  // The microphone has the audio for itself during a conversation.
  const isLive = dock.getSnapshot().status !== 'closed' || isWatchVoiceSessionLive();
  if (!isLive) void ensureWorkoutAudioMode();
  const clank = CLANKS[Math.floor(random() * CLANKS.length)];
  if (clank !== undefined) play(clank, 0.85);
}

/** The sounds of one call: it is picked up, does things, and ends. */
export function createCallSounds(isCall: () => boolean = isVoiceCallStyle) {
  let last: { cue: Cue; at: number } | null = null;
  let isOpen = false;
  return {
    open() {
      if (isOpen || !isCall()) return;
      isOpen = true;
      play(CALL_OPENED_TONE, 0.6);
    },
    cue(cue: Cue, now = Date.now()) {
      if (!isCall()) {
        if (cue === 'done') playPlateClank(now);
        return;
      }
      if (!cueSounds(cue, last, now)) return;
      last = { cue, at: now };
      play(cue === 'done' ? CALL_DONE_CUE : CALL_FAILED_CUE, 0.6);
    },
    end(how: 'hungUp' | 'failed') {
      if (isOpen) play(how === 'failed' ? CALL_FAILED_CUE : CALL_ENDED_TONE, 0.6);
      isOpen = false;
      last = null;
    },
  };
}
