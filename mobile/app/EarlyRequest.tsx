import { useEffect, useState } from 'react';
import { ComingSheet } from '#/components/lazy/ComingSheet';
import { useLatest } from '#/hooks/useLatest';
import type { createRequests } from '#/lib/stores/createRequests';

interface EarlyRequestProps<Request> {
  requests: ReturnType<typeof createRequests<Request>>;
  /** Whoever answers is needed now. */
  onAsked: () => void;
}

/** Shows that a press was heard before the host is there that answers it, and hands it on when this goes. */
export function EarlyRequest<Request>({ requests, onAsked }: EarlyRequestProps<Request>) {
  const [asked, setAsked] = useState<{ request: Request } | null>(null);
  const latest = useLatest({ asked, onAsked });
  useEffect(() => {
    const stop = requests.onRequest((request) => {
      setAsked({ request });
      latest.current.onAsked();
    });
    return () => {
      stop();
      // oxlint-disable-next-line react/exhaustive-deps -- what was asked for last
      const { asked: last } = latest.current;
      if (last) requests.ask(last.request);
    };
  }, [latest, requests]);
  return <ComingSheet visible={asked !== null} onClose={() => setAsked(null)} />;
}
