import { useEvent } from 'expo';
import { useVideoPlayer } from 'expo-video';
import { useEffect, useLayoutEffect, useState } from 'react';
import { setPlaying, setUp } from '#/components/video/playerState';
import { VideoSurface } from '#/components/video/VideoSurface';
import { useLatest } from '#/hooks/useLatest';

interface StoryFilmProps {
  url: string;
  isPlaying: boolean;
  isMuted: boolean;
  /** It can be seen, and lasts so long. */
  onReady: (durationMs: number) => void;
  onFail: () => void;
}

/** A story's video, without any buttons. */
export function StoryFilm({ url, isPlaying, isMuted, onReady, onFail }: StoryFilmProps) {
  const player = useVideoPlayer(url);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  // A browser's video begins to load before it is on the page, and an early failure goes unheard: it waits for the page.
  const [isMounted, setMounted] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- the second draw is what is wanted
  useLayoutEffect(() => setMounted(true), []);
  const latest = useLatest({ onReady, onFail });
  useEffect(() => setUp(player, { muted: isMuted, loop: false }), [isMuted, player]);
  useEffect(() => {
    if (status === 'readyToPlay') latest.current.onReady(player.duration * 1000);
    if (status === 'error') latest.current.onFail();
  }, [latest, player, status]);
  useEffect(() => {
    if (isMounted && status === 'readyToPlay') setPlaying(player, isPlaying);
  }, [isMounted, isPlaying, player, status]);
  return isMounted && <VideoSurface player={player} contentFit="cover" />;
}
