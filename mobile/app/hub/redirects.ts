import { useEffect } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setTrainSection, targetForActivityTab } from '#/shell/navigation/trainSection';
import { openWorkspaceTabFromDeepLink } from '#/shell/requests/openWorkspace';

/** Activity lives among the sections of the Train screen, and in two screens of its own. */
export function ActivityRedirect({ tab }: { tab: string | undefined }) {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    const target = targetForActivityTab(tab);
    if (target === 'record') return navigation.replace('RecordActivity');
    if (target === 'routes') return navigation.replace('Routes');
    setTrainSection(target);
    navigation.popTo('MainTabs', { screen: 'WorkoutTab' });
  }, [navigation, tab]);
  return null;
}

/** Goals are a pane of the pager for people who have switched it on, and the Today tab for all others. */
export function GoalsRedirect({ tab }: { tab: string | undefined }) {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    openWorkspaceTabFromDeepLink('goals', !tab || tab === 'profile' ? 'today' : tab);
    navigation.popTo('MainTabs', { screen: 'TodayTab' });
  }, [navigation, tab]);
  return null;
}

/** A link may name what this version does not have. */
export function HomeRedirect() {
  const navigation = useRootStackNavigation();
  useEffect(() => navigation.popTo('MainTabs'), [navigation]);
  return null;
}
