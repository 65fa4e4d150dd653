interface Playback {
  seconds?: number;
  playing?: boolean;
}

const MOST_VIDEOS = 32;
/** Until the app ends. */
const memory = new Map<string, Playback>();

export const followAlongPlaybackKey = (workoutId: string | null | undefined, videoUrl: string) =>
  JSON.stringify([workoutId ?? '', videoUrl]);

/** Where a video was left, and whether it played. */
export const readPlayback = (key: string): Playback => memory.get(key) ?? {};

export function rememberPlayback(key: string, playback: Playback) {
  memory.set(key, { ...memory.get(key), ...playback });
  const [oldest] = memory.keys();
  if (memory.size > MOST_VIDEOS && oldest !== undefined) memory.delete(oldest);
}
