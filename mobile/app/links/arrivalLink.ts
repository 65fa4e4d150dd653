import { getActionFromState } from '@react-navigation/native';
import { useEffect } from 'react';
import { sessionState } from '#/lib/session/sessionState';
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { linking, stateOfPath } from '../linking';
import { peekOpeningLink } from './openingLink';

const KEY = 'mobile-arrival-path';
const NO_ARRIVALS: readonly string[] = ['MainTabs', 'SignIn', 'Welcome', 'Onboarding'];

/** What follows the address of a site, or the app's own scheme. */
const pathOf = (link: string) => link.replace(/^https?:\/\/[^/]+|^[a-z]+:\//i, '');

/** A friend's link that brought a stranger waits until the first questions are answered, also over a restart. */
export function keepArrivalLink() {
  const link = peekOpeningLink();
  if (!link || sessionState.getSnapshot().authData) return;
  const path = pathOf(link);
  const screen = stateOfPath(path)?.routes.at(-1)?.name;
  if (!screen || NO_ARRIVALS.includes(screen)) return;
  void keepDeviceItem(KEY, path);
  const stop = sessionState.subscribe(() => {
    const user = sessionState.getSnapshot().authData?.userInfo;
    if (!user) return;
    stop();
    // Without questions in between, the navigation itself goes there, or has been there all the while.
    if (user.onboardingStatus === 'Completed') void keepDeviceItem(KEY, null);
  });
}

/** Opens the page that brought the person here, unless it is there already. */
export function useArrivalLink() {
  const navigation = useRootStackNavigation();
  useEffect(() => {
    const path = peekDeviceItem(KEY);
    if (path === null) return;
    void keepDeviceItem(KEY, null);
    const state = stateOfPath(path);
    const action = state && getActionFromState(state, linking.config);
    if (action?.type === 'NAVIGATE' && navigation.getState().routes.length === 1) navigation.dispatch(action);
  }, [navigation]);
}
