import { type ReactElement, useState } from 'react';

interface WebPageProps {
  url: string;
  /** Never called here: a browser doesn't say where a framed page leads, and keeps it in its frame. */
  onLeadsTo: (url: string) => boolean;
  loading: ReactElement;
}

export function WebPage({ url, loading }: WebPageProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <>
      <iframe
        src={url}
        title="Web page"
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
        onLoad={() => setLoading(false)}
        style={{ flex: 1, border: 0, width: '100%', height: '100%' }}
      />
      {isLoading && loading}
    </>
  );
}
