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
/** How long a cue is heard by the microphone. */
const CUE_DEAF_MS = 500;
const RELEASE_AFTER_MS = 3000;
/** Phrases in a row that nobody understood and that still make a sound. */
export const MISSES_SOUNDED = 2;

const CLANKS = [barbell1, barbell2, barbell3];

export const cueSounds = (cue: Cue, last: { cue: Cue; at: number } | null, now: number) =>
  !last || last.cue !== cue || now - last.at >= CUE_GAP_MS;

/** A sound that fails is never an error. Tells whether it plays. */
function play(sound: string | number, volume: number): boolean {
  try {
    const player = createSoundPlayer(sound, { volume });
    player.play();
    setTimeout(player.release, RELEASE_AFTER_MS);
    return true;
  } catch {
    return false;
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
  let deafUntil = 0;
  return {
    /** A cue can be heard just now. */
    isSounding: (now = Date.now()) => now < deafUntil,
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
      if (play(cue === 'done' ? CALL_DONE_CUE : CALL_FAILED_CUE, 0.6)) deafUntil = now + CUE_DEAF_MS;
    },
    /** The last tone waits for the microphone, which would cut it off as it closes. */
    end(how: 'hungUp' | 'failed', microphoneClosed = Promise.resolve()) {
      const tone = how === 'failed' ? CALL_FAILED_CUE : CALL_ENDED_TONE;
      if (isOpen) void microphoneClosed.then(() => play(tone, 0.6));
      isOpen = false;
      last = null;
    },
  };
}
