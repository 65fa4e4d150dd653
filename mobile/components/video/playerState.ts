import { isDrawnPicture } from '@corvanta/shared/src/training/exercises/drawnPictures';
import type { VideoPlayer, VideoSource } from 'expo-video';
import { loadOn } from '#/platform/video/loadLittle';

/** A released player answers with an error: it plays no more. */
export function isPlayerPlaying(player: VideoPlayer): boolean {
  try {
    return player.playing;
  } catch {
    return false;
  }
}

/** Phones load a film again each time it repeats, unless they may keep it. People's own are not for keeping. */
export const toRepeated = (uri: string): VideoSource => ({
  uri,
  useCaching: isDrawnPicture(uri.replace('/exercises/dark/', '/exercises/')),
});

/** Players keep a phone's display on by themselves, also for an exercise's silent loop. */
function keepDisplayOn(player: VideoPlayer, isWatched: boolean) {
  // Each "on" counts once more.
  if (player.keepScreenOnWhilePlaying !== isWatched) player.keepScreenOnWhilePlaying = isWatched;
}

export function setPlaying(player: VideoPlayer, isPlaying: boolean) {
  keepDisplayOn(player, isPlaying && !player.muted);
  if (!isPlaying) return player.pause();
  const hasEnded = player.duration > 0 && player.currentTime >= player.duration;
  if (hasEnded) player.currentTime = 0;
  loadOn(player);
  player.play();
}

export function setUp(player: VideoPlayer, { muted, loop }: { muted: boolean; loop: boolean }) {
  player.muted = muted;
  player.loop = loop;
  keepDisplayOn(player, isPlayerPlaying(player) && !muted);
}

export function seekTo(player: VideoPlayer, seconds: number) {
  player.currentTime = Math.max(0, seconds);
}
