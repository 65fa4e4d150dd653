import { isSessionRun } from '@corvanta/shared/src/activity/run-plans/isSessionRun';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { recordedRuns } from '#/features/activity/finished-recordings/recordedRuns';
import { localRunPlan } from './localRunPlan';

/** The ids of the sessions that the person has run, here or on another device. */
export function useCompletedSessions(): ReadonlySet<string> {
  const personId = useAuth().authData?.userInfo.userId;
  const runs = useExternalStore(recordedRuns);
  const elsewhere = useExternalStore(localRunPlan)?.synced?.completedSessionIds;
  return useMemo(() => {
    const results = runs.flatMap(({ guidedRun }) => guidedRun ?? []);
    const here = results
      .filter((result) => result.ownerId === personId && isSessionRun(result))
      .map(({ sessionId }) => sessionId);
    return new Set([...here, ...(elsewhere ?? [])]);
  }, [elsewhere, personId, runs]);
}
