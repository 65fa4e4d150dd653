import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import type { useFollowAlong } from '../useFollowAlong';

const TICK_MS = 250;

/** Leads through the cues of a video that can't be played, as if it ran. */
export function CueClock({ playback }: { playback: ReturnType<typeof useFollowAlong> }) {
  const { isPlaying, seekRequest, seconds } = playback;
  const position = useRef(seconds);
  const latest = useLatest(playback);
  useEffect(() => {
    if (seekRequest) position.current = seekRequest.seconds;
  }, [seekRequest]);
  useEffect(() => {
    if (!isPlaying) return;
    let told = Date.now();
    const timer = setInterval(() => {
      const now = Date.now();
      position.current += (now - told) / 1000;
      told = now;
      latest.current.follow(position.current);
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [isPlaying, latest]);
  return null;
}
