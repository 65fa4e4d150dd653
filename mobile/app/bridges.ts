import { useEffect } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { DISCOVER_HDR_FLAG, DISCOVER_HDR_MAP_URL, setDiscoverHdrMap } from '#/lib/content/discoverHdr';

/** Fetches the brighter pictures for people who have switched them on. */
export function DiscoverHdrBridge() {
  const isOn = useAuth().authData?.userInfo.featureFlags?.includes(DISCOVER_HDR_FLAG);
  useEffect(() => {
    if (isOn === undefined) return;
    if (!isOn) return setDiscoverHdrMap(undefined);
    const asking = new AbortController();
    void fetchHdrMap(asking.signal);
    return () => asking.abort();
  }, [isOn]);
  return null;
}

async function fetchHdrMap(signal: AbortSignal) {
  try {
    const answer = await fetch(DISCOVER_HDR_MAP_URL, { signal });
    const map: unknown = answer.ok ? await answer.json() : undefined;
    if (map && typeof map === 'object' && !signal.aborted) setDiscoverHdrMap(map as Record<string, string>);
  } catch {
    // If this fails, the app keeps the plain pictures.
  }
}
