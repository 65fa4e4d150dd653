import { useCallback } from 'react';
import {
  isOnline,
  requestDeferredDatabaseSync,
  triggerBackgroundSync,
} from '#/lib/connectivity/connectivity';
import { useAuth } from '#/lib/session/useAuth';
import { optional } from '../optional';

/** A function that asks for a sync of the signed-in person's records: now, or when the device is back online. */
export function useSyncTrigger(): () => void {
  const isSignedIn = Boolean(useAuth().authData?.userInfo.userId);
  return useCallback(() => {
    if (!isSignedIn) return;
    if (isOnline()) triggerBackgroundSync(optional.syncDatabase);
    else requestDeferredDatabaseSync();
  }, [isSignedIn]);
}
