import type { SoundPlayer } from '#/platform/audio/sound';

const STEP_MS = 40;

/** Fades a sound in or out. Returns a function that stops the fade where it is. */
export function rampVolume(
  player: Pick<SoundPlayer, 'setVolume'>,
  from: number,
  to: number,
  durationMs: number,
  onDone?: () => void,
): () => void {
  const steps = Math.max(1, Math.round(durationMs / STEP_MS));
  const setVolume = (volume: number) => {
    try {
      player.setVolume(volume);
    } catch {
      // A player that is gone is silent anyway.
    }
  };
  let step = 0;
  setVolume(from);
  const timer = setInterval(() => {
    step += 1;
    setVolume(from + ((to - from) * step) / steps);
    if (step < steps) return;
    clearInterval(timer);
    onDone?.();
  }, STEP_MS);
  return () => clearInterval(timer);
}
