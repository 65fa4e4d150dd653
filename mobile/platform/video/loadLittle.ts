import type { VideoPlayer } from 'expo-video';

const waiting = new WeakSet<VideoPlayer>();

/** A phone loads nearly a minute of a film as soon as it has a player. Until somebody plays it, this much is enough. */
export function loadLittle(player: VideoPlayer) {
  waiting.add(player);
  player.bufferOptions = { preferredForwardBufferDuration: 5 };
}

/** Lets a player that waited load as much as any other. */
export function loadOn(player: VideoPlayer) {
  // Of itself a player has two seconds in hand before it goes on after a stall. Once it has options, they must say so.
  if (waiting.delete(player)) player.bufferOptions = { minBufferForPlayback: 2 };
}
