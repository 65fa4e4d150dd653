import { useEffect, useRef } from 'react';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { useAuth } from './useAuth';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Fetches the user again when the person returns to the app, at most once in the given time. */
export function useForegroundUserRefresh(minimumGapMs = 60_000) {
  const { isAuthenticated, isRestoring, refreshCurrentUser } = useAuth();
  const refreshedAt = useRef(0);
  useEffect(() => {
    refreshedAt.current = Date.now();
  }, []);
  useEffect(() => {
    if (!isAuthenticated || isRestoring) return undefined;
    return onAppPhaseChange((phase) => {
      if (phase !== 'active' || Date.now() - refreshedAt.current < minimumGapMs) return;
      refreshedAt.current = Date.now();
      refreshCurrentUser().catch(reportUnexpected);
    });
  }, [isAuthenticated, isRestoring, minimumGapMs, refreshCurrentUser]);
}
