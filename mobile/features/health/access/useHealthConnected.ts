import { useEffect } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { healthAccess, isHealthConnected, refreshHealthPermissionSnapshotFromPlatform } from './healthAccess';

/** Whether the app may read the phone's health platform. */
export function useHealthConnected(): boolean {
  const snapshot = useExternalStore(healthAccess);
  useEffect(() => {
    void refreshHealthPermissionSnapshotFromPlatform();
    return onAppPhaseChange((phase) => {
      if (phase === 'active') void refreshHealthPermissionSnapshotFromPlatform();
    });
  }, []);
  return isHealthConnected(snapshot);
}
