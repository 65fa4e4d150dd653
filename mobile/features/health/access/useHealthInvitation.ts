import { useEffect, useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { healthPlatform } from '#/platform/health/health';
import { healthAccess } from './healthAccess';
import { useHealthConnected } from './useHealthConnected';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Whether to offer the phone's health platform: it is there, and the person has never been asked. */
export function useHealthInvitation(): boolean {
  const isConnected = useHealthConnected();
  const { status } = useExternalStore(healthAccess);
  const [isThere, setThere] = useState(false);
  useEffect(() => {
    void healthPlatform
      .getSdkStatus()
      .then((sdk) => setThere(sdk === 'SDK_AVAILABLE'))
      .catch(reportUnexpected); // then there is nothing to offer
  }, []);
  return isThere && !isConnected && status === 'unasked';
}
