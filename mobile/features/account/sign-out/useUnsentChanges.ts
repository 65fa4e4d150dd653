import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSyncState } from '#/db/sync/useSyncState';
import { hasUnsentChanges } from './hasUnsentChanges';

/**
 * Whether this device holds changes that the server doesn't have. Looks again after each sync and each return, and is
 * null until it knows.
 */
export function useUnsentChanges(): boolean | null {
  const syncState = useSyncState();
  const isFocused = useIsFocused();
  const [hasUnsent, setHasUnsent] = useState<boolean | null>(null);
  useEffect(() => {
    if (!isFocused) return undefined;
    let isWanted = true;
    hasUnsentChanges().then(
      (hasPending) => isWanted && setHasUnsent(hasPending),
      () => isWanted && setHasUnsent(false), // the records can't be read, so nothing can be sent either
    );
    return () => {
      isWanted = false;
    };
  }, [isFocused, syncState]);
  useEffect(() => (isFocused ? () => setHasUnsent(null) : undefined), [isFocused]);
  return hasUnsent;
}
