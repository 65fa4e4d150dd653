import { useEffect, useSyncExternalStore } from 'react';
import { hearFromOthers } from '#/db/sync/hearFromOthers';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';

/**
 * Asks what other devices have changed whenever the person turns to a screen that shows it, also from another app. Nothing
 * waits for the answer.
 */
export function useNewsInView(isInView: boolean) {
  const isSeen = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active' && isInView;
  useEffect(() => {
    if (isSeen) void hearFromOthers();
  }, [isSeen]);
}
