import { type AudioPlayer, type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { AudioMode, SoundOptions, SoundPlayer, SoundSource, SoundStatus } from './sound';

let mode: AudioMode = { lowersOthers: false, playsInBackground: false };
let isRecording = false;
const heard = new Set<AudioPlayer>();

/**
 * Sets how sounds mix with those of other apps. They play even if the phone is muted. Resolves once the mode
 * applies.
 */
export function setAudioMode(next: AudioMode): Promise<void> {
  mode = next;
  return applyMode();
}

/** Lets the microphone be open while sounds play. */
export function setRecording(isOn: boolean): Promise<void> {
  isRecording = isOn;
  return applyMode();
}

const applyMode = () =>
  setAudioModeAsync({
    playsInSilentMode: true,
    // Android keeps other music low while any player runs, and background playback always has one running.
    interruptionMode: mode.lowersOthers && heard.size > 0 ? 'duckOthers' : 'mixWithOthers',
    shouldPlayInBackground: mode.playsInBackground,
    allowsRecording: isRecording,
    shouldRouteThroughEarpiece: false,
  });

function setHeard(player: AudioPlayer, isHeard: boolean) {
  const wasSilent = heard.size === 0;
  if (isHeard) heard.add(player);
  else heard.delete(player);
  if (mode.lowersOthers && wasSilent !== (heard.size === 0)) void applyMode().catch(() => {});
}

export function createSoundPlayer(
  source: SoundSource,
  { volume = 1, loops = false }: SoundOptions = {},
): SoundPlayer {
  const player = createAudioPlayer(source, { updateInterval: 250 });
  player.volume = volume;
  player.loop = loops;
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) setHeard(player, false);
  });
  return {
    play: () => {
      setHeard(player, true);
      player.play();
    },
    pause: () => {
      player.pause();
      setHeard(player, false);
    },
    seekTo: (seconds) => player.seekTo(seconds),
    setVolume: (next) => {
      player.volume = next;
    },
    setSpeed: (speed, keepsPitch) => {
      player.shouldCorrectPitch = keepsPitch;
      player.setPlaybackRate(speed);
    },
    getStatus: () => toStatus(player.currentStatus),
    onStatus: (listener) => {
      const subscription = player.addListener('playbackStatusUpdate', (status) => listener(toStatus(status)));
      return () => subscription.remove();
    },
    release: () => {
      setHeard(player, false);
      player.release();
    },
  };
}

const toStatus = (status: AudioStatus): SoundStatus => ({
  isLoaded: status.isLoaded,
  isPlaying: status.playing,
  position: status.currentTime,
  length: status.duration,
  hasJustEnded: status.didJustFinish,
  hasFailed: status.error !== null,
});

// Until a mode is set, the phone stops the person's own music for any sound.
void applyMode().catch(() => {});
