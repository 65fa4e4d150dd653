import { useState, useSyncExternalStore } from 'react';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { optional } from '../optional';

/**
 * On a new device an empty list may only mean that the records haven't arrived yet. Many screens ask, so that they are
 * drawn again only when the answer changes, and not with each sync.
 */
export function useAwaitsFirstSync(): boolean {
  const [hasEnded] = useState(rememberEnd);
  const isOnline = useIsOnline();
  return !useSyncExternalStore(optional.subscribeSyncState, hasEnded, hasEnded) && isOnline;
}

/** Tells whether a sync has ended since the first question. */
function rememberEnd() {
  let hasEnded = false;
  return () => {
    const { kind } = optional.getSyncState();
    if (kind === 'synced' || kind === 'failed') hasEnded = true;
    // The records were given up, and come anew.
    if (kind === 'never') hasEnded = false;
    return hasEnded;
  };
}
