import { useEffect, useState } from 'react';
import { useActiveRunDraft } from '#/features/activity/recording/activeRunDraft';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { pendingCoachLink } from './pendingCoachLink';

/** Shows people the coach whose link they have opened, once nothing else has their attention. */
export function CoachLinksHost() {
  const navigation = useRootStackNavigation();
  const link = useExternalStore(pendingCoachLink);
  const isFree = useIsFree();
  useEffect(() => {
    if (link && isFree) navigation.navigate('CoachInvitation', link);
  }, [isFree, link, navigation]);
  return null;
}

/** At home, with the first questions answered, and neither in a workout nor on a run. */
function useIsFree() {
  const navigation = useRootStackNavigation();
  const hasBegun = useAuth().authData?.userInfo.onboardingStatus === 'Completed';
  const isTraining = useWorkoutInProgress();
  const isRunning = useActiveRunDraft() !== null;
  const [isAtHome, setAtHome] = useState(false);
  useEffect(() => {
    const look = () => {
      const state = navigation.getState() as ReturnType<typeof navigation.getState> | undefined;
      setAtHome(state?.routes[state.index]?.name === 'MainTabs');
    };
    look();
    return navigation.addListener('state', look);
  }, [navigation]);
  return hasBegun && isAtHome && !isTraining && !isRunning;
}
