import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { getAppPhase } from '#/platform/app-state/appState';
import { useIsOnShow } from '#/shell/workspace-shell/useSectionsOnShow';
import { useMyGyms } from './useMyGyms';
import { useMyGymsActions } from './useMyGymsActions';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MINUTE_MS = 60_000;

/** While people look at their gyms, the number of those who are there is never older than a minute. */
export function useFollowGyms() {
  const isOnShow = useIsOnShow();
  const { refresh } = useMyGymsActions();
  const latest = useLatest(useMyGyms().gyms);
  useEffect(() => {
    if (!isOnShow) return undefined;
    const look = () => {
      const isOld = latest.current.some(({ crowd }) => Date.now() - Date.parse(crowd.asOf) >= MINUTE_MS);
      if (isOld && getAppPhase() === 'active') refresh().catch(reportUnexpected); // the last number stays
    };
    look();
    const timer = setInterval(look, MINUTE_MS / 4);
    return () => clearInterval(timer);
  }, [isOnShow, latest, refresh]);
}
