import { useEventListener } from 'expo';
import type { VideoPlayer } from 'expo-video';
import { useEffect, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { seekTo } from './playerState';

export interface PlaybackProps {
  initialPositionSeconds?: number | undefined;
  /**
   * Moves the video to a position. Each request is a new object, so that two requests for the same second both
   * count.
   */
  seekRequest?: { seconds: number } | null | undefined;
  /** Called twice a second while the video plays. */
  onPlaybackProgress?: ((seconds: number) => void) | undefined;
  onPlayingChange?: ((isPlaying: boolean) => void) | undefined;
  onPlaybackError?: (() => void) | undefined;
}

const REPORT_EVERY_MS = 500;

/** Tells how far a video is, and takes it elsewhere once it has loaded. */
export function usePlayback(
  player: VideoPlayer,
  { isLoaded, isPlaying }: { isLoaded: boolean; isPlaying: boolean },
  props: PlaybackProps,
) {
  const { initialPositionSeconds = 0, seekRequest, onPlayingChange, onPlaybackError } = props;
  useEventListener(player, 'playingChange', (event) => onPlayingChange?.(event.isPlaying));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onPlaybackError?.();
  });

  // The player's own reports go on while it is paused, and in browsers after it is gone.
  const report = useLatest(props.onPlaybackProgress);
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(() => report.current?.(player.currentTime), REPORT_EVERY_MS);
    return () => clearInterval(timer);
  }, [isPlaying, player, report]);

  const start = useRef(initialPositionSeconds);
  useEffect(() => {
    const seconds = seekRequest?.seconds ?? start.current;
    if (isLoaded && (seekRequest || seconds > 0)) seekTo(player, seconds);
  }, [isLoaded, player, seekRequest]);
}
