import { useEffect } from 'react';
import { useStorePart } from '#/hooks/useStorePart';
import { sessionState } from '#/lib/session/sessionState';
import { useHealthConnected } from '../access/useHealthConnected';
import { getHealthOwner } from '../access/healthOwner';
import { useHealthSync } from './useHealthSync';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Keeps the phone's health platform and the app in step while somebody is signed in. */
export function HealthSyncHost() {
  const { syncNow } = useHealthSync(useStorePart(sessionState, getHealthOwner));
  const isConnected = useHealthConnected();
  useEffect(() => {
    if (isConnected) void syncNow({ automatic: true }).catch(reportUnexpected);
  }, [isConnected, syncNow]);
  return null;
}
