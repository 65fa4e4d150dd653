import { findStarterGoalConfig } from '@corvanta/shared/src/goals/goalCatalog';
import { decideStarterGoal, STARTER_GOAL_SEEN_ID } from '@corvanta/shared/src/goals/starterGoal';
import { useEffect, useState } from 'react';
import { optional } from '#/db/optional';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { changeUserSettings, getUserSetting, useUserSetting } from '#/lib/session/userSettings';
import { adoptCatalogConfig } from './goalChanges';
import { useLocalGoalInstancesState } from './useGoals';
import { useGoalsIdentity } from './useGoalsIdentity';

let isGiving = false;

/** Gives new people a first goal, once for all their devices. */
export function useStarterGoal() {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const { isServerAuthoritative } = useAuth();
  const { instances, loaded } = useLocalGoalInstancesState();
  const hasPulled = useHasPulled();
  const isSeeded = useUserSetting('seenTourIds')?.includes(STARTER_GOAL_SEEN_ID) === true;
  const decision = decideStarterGoal({
    accountSeeded: isSeeded,
    deviceState: null,
    // Until the server has told, other devices may have made goals.
    ready: loaded && hasPulled && isServerAuthoritative,
    hasGoals: instances.length > 0,
  });
  useEffect(() => {
    if ((decision !== 'seed' && decision !== 'record') || isGiving) return;
    isGiving = true;
    void give(decision === 'seed')
      .catch((error: unknown) => console.warn('[Goals] The next start gives the first goal again:', error))
      .finally(() => {
        isGiving = false;
      });
    async function give(isWanted: boolean) {
      const config = isWanted && findStarterGoalConfig(t);
      if (config) await adoptCatalogConfig(config, creatorProfileId);
      await changeUserSettings({
        seenTourIds: [...(getUserSetting('seenTourIds') ?? []), STARTER_GOAL_SEEN_ID],
      });
    }
  }, [creatorProfileId, decision, t]);
}

function useHasPulled() {
  const [hasPulled, setPulled] = useState(() => optional.getSyncState().kind === 'synced');
  useEffect(() => optional.subscribeSyncState(({ kind }) => kind === 'synced' && setPulled(true)), []);
  return hasPulled;
}
