import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import { rampVolume } from './rampVolume';
import soundtrack from './soundtrack.mp3';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const VOLUME = 0.8;
const FADE_IN_MS = 400;
const FADE_OUT_MS = 240;

/** Music along with a replay, wherever it stands when it begins to run. */
export function useSoundtrack(isHeard: boolean, atMs: number) {
  const player = useRef<SoundPlayer>(null);
  const stopFading = useRef(() => {});
  const latestMs = useLatest(atMs);
  useEffect(() => {
    if (!isHeard) return undefined;
    // The end of the last fade would pause what begins now.
    stopFading.current();
    const sound = (player.current ??= createSoundPlayer(soundtrack, { volume: 0 }));
    void sound.seekTo(latestMs.current / 1000).catch(reportUnexpected); // then it plays from where it was
    sound.play();
    stopFading.current = rampVolume(sound, 0, VOLUME, FADE_IN_MS);
    return () => {
      stopFading.current();
      stopFading.current = rampVolume(sound, VOLUME, 0, FADE_OUT_MS, () => sound.pause());
    };
  }, [isHeard, latestMs]);
  useEffect(
    () => () => {
      stopFading.current();
      player.current?.release();
      player.current = null;
    },
    [],
  );
}
