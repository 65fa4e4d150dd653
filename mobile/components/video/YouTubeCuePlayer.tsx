import { useEffect, useMemo, useRef } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { OwnPage } from '#/platform/web-view/OwnPage';
import type { OwnPageHandle } from '#/platform/web-view/ownPage';
import { buildYouTubeCueHtml, readPageMessage } from './youTubePage';

interface YouTubeCuePlayerProps {
  videoId: string;
  playing: boolean;
  initialPositionSeconds?: number;
  /** A new object for each jump. */
  seekRequest?: { seconds: number } | null;
  onPlaybackProgress: (seconds: number) => void;
  onPlayingChange: (playing: boolean) => void;
  onPlaybackError: () => void;
}

/** A video of the video service that reports where it is. */
export function YouTubeCuePlayer({ videoId, playing, seekRequest = null, ...props }: YouTubeCuePlayerProps) {
  const { initialPositionSeconds = 0, onPlaybackError } = props;
  const page = useRef<OwnPageHandle>(null);
  const html = useMemo(() => buildYouTubeCueHtml(videoId), [videoId]);
  const latest = useLatest({ ...props, playing, seconds: seekRequest?.seconds ?? initialPositionSeconds });
  const send = (message: { playing?: boolean; seconds?: number }) =>
    page.current?.run(`window.corvantaVideo && window.corvantaVideo(${JSON.stringify(message)})`);
  useEffect(() => send({ playing }), [playing]);
  useEffect(() => {
    if (seekRequest) send({ seconds: Math.max(0, seekRequest.seconds) });
  }, [seekRequest]);

  const receive = (text: string) => {
    const message = readPageMessage(text);
    const { seconds, ...handlers } = latest.current;
    switch (message?.type) {
      case 'ready':
        return send({ playing: latest.current.playing, seconds });
      case 'time':
        return handlers.onPlaybackProgress(message.seconds);
      case 'playing':
        return handlers.onPlayingChange(message.playing);
      case 'error':
        return onPlaybackError();
      case undefined:
        return undefined;
    }
  };
  return (
    <OwnPage ref={page} html={html} baseUrl={SITE_ORIGIN} onMessage={receive} onFailed={onPlaybackError} />
  );
}
