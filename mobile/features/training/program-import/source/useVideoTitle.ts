import { detectVideoImportUrl } from '@corvanta/shared/src/training/workout-import/detectVideoImportUrl';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useEffect, useState } from 'react';
import { API_BASE_URL } from '#/lib/client/apiAddress';

interface VideoTitle {
  title: string;
  author: string | null;
  platform: 'YouTube';
}

/** A public service that knows the titles of videos, from the build's settings. The local server has one beside /api. */
const SERVICE = process.env.EXPO_PUBLIC_VIDEO_TITLE_URL || API_BASE_URL.replace(/\/api$/, '/oembed');

/** The title of a linked YouTube video. Without an answer there is none. */
export function useVideoTitle(link: string): VideoTitle | null {
  const url = detectVideoImportUrl(link)?.url ?? '';
  const [found, setFound] = useState<{ url: string; video: VideoTitle } | null>(null);
  useEffect(() => {
    if (!url) return;
    const asking = new AbortController();
    void fetchTitle(url, asking.signal).then(
      (video) => video && setFound({ url, video }),
      () => undefined,
    );
    return () => asking.abort();
  }, [url]);
  return found?.url === url ? found.video : null;
}

async function fetchTitle(url: string, signal: AbortSignal): Promise<VideoTitle | null> {
  const response = await fetch(`${SERVICE}?format=json&url=${encodeURIComponent(url)}`, { signal });
  const { title, author_name: author } = toRecord(response.ok ? await response.json() : null);
  if (typeof title !== 'string' || !title) return null;
  return { title, author: typeof author === 'string' ? author : null, platform: 'YouTube' };
}
