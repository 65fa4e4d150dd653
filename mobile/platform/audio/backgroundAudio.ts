import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type AudioPlayer, createAudioPlayer } from 'expo-audio';
import silence from './files/silence.wav';

const owners = new Set<string>();
const ticks = createListeners();
let loop: AudioPlayer | null = null;

/**
 * Keeps the app awake for an owner while another app is open or the display is off. Timers stand still then, so use
 * `onBackgroundTick`. The audio mode must allow sounds in the background. The lock screen shows the first owner's
 * title.
 */
export function startBackgroundAudio(owner: string, title: string) {
  owners.add(owner);
  if (loop) return;
  const player = createAudioPlayer(silence, { updateInterval: 250 });
  loop = player;
  player.loop = true;
  player.addListener('playbackStatusUpdate', ({ playing }) => {
    // The button on the lock screen pauses it, and so does unplugging headphones.
    if (!playing && loop === player) player.play();
    ticks.tell();
  });
  player.play();
  // Android ends a background sound after three minutes unless the lock screen shows it.
  player.setActiveForLockScreen(true, { title }, { isLiveStream: true });
}

/** The app may sleep again once every owner has stopped. */
export function stopBackgroundAudio(owner: string) {
  owners.delete(owner);
  if (owners.size > 0 || !loop) return;
  const player = loop;
  loop = null;
  player.clearLockScreenControls();
  player.release();
}

/** Called about four times a second while an owner keeps the app awake. Returns a function that stops it. */
export const onBackgroundTick = ticks.add;
