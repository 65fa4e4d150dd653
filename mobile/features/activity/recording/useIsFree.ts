import { useEffect, useState } from 'react';
import { useActiveRunDraft } from './activeRunDraft';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useWorkoutInProgress } from '#/shell/navigation/workoutInProgress';

/** At home, with the first questions answered, and neither in a workout nor on a run. */
export function useIsFree() {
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
