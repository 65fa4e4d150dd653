import { useState } from 'react';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { useSyncState } from './useSyncState';

/** On a new device an empty list may only mean that the records haven't arrived yet. */
export function useAwaitsFirstSync(): boolean {
  const { kind } = useSyncState();
  const isOnline = useIsOnline();
  const [hasEnded, setEnded] = useState(false);
  const ends = kind === 'synced' || kind === 'failed';
  if (ends && !hasEnded) setEnded(true);
  return isOnline && !hasEnded && !ends;
}
