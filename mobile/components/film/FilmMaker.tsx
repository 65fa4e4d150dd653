import { useRef } from 'react';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { OwnPage } from '#/platform/web-view/OwnPage';
import type { OwnPageHandle } from '#/platform/web-view/ownPage';
import { readFilmMessage, startFilm } from './filmPage';
import { type MediaChunk, writeMp4 } from './writeMp4';

interface FilmMakerProps {
  /** Made with `toFilmPage`. */
  page: string;
  /** All that the page needs: it can't fetch anything. */
  plan: { width: number; height: number };
  onProgress: (share: number) => void;
  onMade: (film: Uint8Array<ArrayBuffer>) => void;
  onFailed: (message: string | undefined, isUnsupported: boolean) => void;
}

const createTrack = () => ({ chunks: [] as MediaChunk[], setup: new Uint8Array() });

/** Has a page draw and encode the film, and puts together what it sends. */
export function FilmMaker({ page: html, plan, onProgress, onMade, onFailed }: FilmMakerProps) {
  const page = useRef<OwnPageHandle>(null);
  const tracks = useRef({ video: createTrack(), audio: createTrack() });

  const receive = (text: string) => {
    const message = readFilmMessage(text);
    switch (message?.type) {
      case 'ready':
        return page.current?.run(startFilm(plan));
      case 'chunk': {
        const track = tracks.current[message.track];
        if (message.setup) track.setup = toBytes(message.setup);
        track.chunks.push({ ...message, data: toBytes(message.data) });
        return undefined;
      }
      case 'progress':
        return onProgress(message.share);
      case 'done': {
        const { video, audio } = tracks.current;
        const { width, height } = plan;
        const sound = message.audioCodec && { ...audio, codec: message.audioCodec, ...SOUND };
        return onMade(writeMp4({ video: { ...video, width, height }, audio: sound }));
      }
      case 'failed':
        return onFailed(message.message, message.isUnsupported);
      case undefined:
        return undefined;
    }
  };
  return (
    <OwnPage
      ref={page}
      isSealed
      html={html}
      baseUrl={SITE_ORIGIN}
      onMessage={receive}
      onFailed={() => onFailed(undefined, false)}
    />
  );
}

/** As the page encodes it. */
const SOUND = { sampleRate: 48_000, channels: 1 };

const toBytes = (base64: string) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
