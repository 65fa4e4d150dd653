import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type AudioPlayer, createAudioPlayer } from 'expo-audio';
import silence from './files/silence.wav';

const owners = new Set<string>();
const ticks = createListeners();
let loop: AudioPlayer | null = null;

/**
 * Keeps the app awake for an owner while another app shows or the display is off, with ticks in place of its timers,
 * which stand still then. The audio mode must let sounds play in the background. The lock screen shows the title of
 * the first owner.
 */
export function startBackgroundAudio(owner: string, title: string) {
  owners.add(owner);
  if (loop) return;
  const player = createAudioPlayer(silence, { updateInterval: 250 });
  loop = player;
  player.loop = true;
  player.addListener('playbackStatusUpdate', ({ playing }) => {
    // The lock screen's button pauses it, and so do headphones that are pulled out.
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
  player.remove();
}

/** Told about four times a second while anybody keeps the app awake. Returns how to stop. */
export const onBackgroundTick = ticks.add;
