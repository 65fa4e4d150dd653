import { CONTENT_BASE_URL } from './contentHost';

export type RemoteMarkdownResult =
  | { kind: 'ok'; text: string }
  | { kind: 'missing' }
  | { kind: 'unavailable' };

const REMOTE_MARKDOWN_TIMEOUT_MS = 8000;
const MINUTE_MS = 60_000;

export const whatsNewPublicUrl = (objectKey: string) => `${CONTENT_BASE_URL}/${objectKey}`;

/** Reads a public text. Its address changes every minute, so that no store on the way keeps an old one. */
export async function fetchRemoteMarkdown(objectKey: string): Promise<RemoteMarkdownResult> {
  const url = `${whatsNewPublicUrl(objectKey)}?v=${Math.floor(Date.now() / MINUTE_MS)}`;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), REMOTE_MARKDOWN_TIMEOUT_MS);
  try {
    const answer = await fetch(url, {
      cache: 'no-store',
      headers: { 'Cache-Control': 'no-cache' },
      signal: abort.signal,
    });
    if (answer.status === 404 || answer.status === 403) return { kind: 'missing' };
    return answer.ok ? { kind: 'ok', text: await answer.text() } : { kind: 'unavailable' };
  } catch {
    return { kind: 'unavailable' };
  } finally {
    clearTimeout(timer);
  }
}
