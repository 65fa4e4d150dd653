import { useEffect, useImperativeHandle, useRef } from 'react';
import type { OwnPageProps } from './ownPage';

/**
 * Gives the page the same two things as on phones: a way to send the app a message, and the scripts that the app
 * sends.
 */
const BRIDGE = `<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
  addEventListener('message', (event) => event.source === parent && (0, eval)(event.data));
</script>`;

export function OwnPage({ ref, html, baseUrl, isSealed = false, onMessage }: OwnPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    run: (script) => frame.current?.contentWindow?.postMessage(script, '*'),
  }));
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent<unknown>) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
    };
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, [onMessage]);
  const page = toDocument(html, baseUrl);
  return (
    <iframe
      ref={frame}
      // An address with the page in it: unlike `srcdoc`, it keeps foreign scripts of the page away from the app's data.
      // A sealed page has none, and no origin either.
      {...(isSealed
        ? { srcDoc: page, sandbox: 'allow-scripts' }
        : {
            src: `data:text/html;charset=utf-8,${encodeURIComponent(page)}`,
            sandbox: 'allow-scripts allow-same-origin allow-popups allow-presentation',
          })}
      title="Web page"
      allow="autoplay; fullscreen; encrypted-media"
      style={{ flex: 1, border: 0, width: '100%', height: '100%' }}
    />
  );
}

/** The bridge comes first in the head, before any script of the page. */
function toDocument(html: string, baseUrl: string): string {
  const head = `<head><base href="${encodeURI(baseUrl)}">${BRIDGE}`;
  return /<head>/i.test(html) ? html.replace(/<head>/i, () => head) : `${head}</head>${html}`;
}
