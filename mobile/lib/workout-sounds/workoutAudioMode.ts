import { setAudioMode } from '#/platform/audio/audio';

let mode = { lowersOthers: false, playsInBackground: false };
let applied: Promise<void> | null = null;

/** Only the last request counts as applied. */
function requestMode(): Promise<void> {
  const asked: Promise<void> = setAudioMode(mode).catch(() => {
    if (applied === asked) applied = null;
  });
  applied = asked;
  return asked;
}

/** Prepares the audio for training. Never rejects, because training works without sounds. */
export const ensureWorkoutAudioMode = (): Promise<void> => applied ?? requestMode();

/** Whether other apps' music is lowered while something of ours is heard. */
export const setAudioInterruptionMode = (lowersOthers: boolean) => change({ lowersOthers });

/** Whether sounds go on while the display is off. */
export const setBackgroundPlaybackEnabled = (playsInBackground: boolean) => change({ playsInBackground });

function change(wanted: Partial<typeof mode>) {
  const next = { ...mode, ...wanted };
  if (next.lowersOthers === mode.lowersOthers && next.playsInBackground === mode.playsInBackground) return;
  mode = next;
  void requestMode();
}
