import { useEffect } from 'react';
import {
  QUICK_ACTION_INTERVAL_TIMER,
  QUICK_ACTION_NEW_WORKOUT,
  registerQuickActions,
} from '#/lib/links/quickActions';
import { onQuickAction } from '#/platform/quick-actions/quickActions';
import { type RootStackNavigation, useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { requestStartFreshWorkout } from '#/shell/requests/freshWorkout';

/** Offers the app's quick actions on the home screen and answers them, the one that started the app included. */
export function useQuickActions() {
  const navigation = useRootStackNavigation();
  useEffect(registerQuickActions, []);
  useEffect(() => onQuickAction((id) => handleQuickAction(id, navigation)), [navigation]);
}

export function handleQuickAction(id: string, navigation: Pick<RootStackNavigation, 'navigate' | 'popTo'>) {
  if (id === QUICK_ACTION_NEW_WORKOUT) {
    navigation.popTo('MainTabs', { screen: 'WorkoutTab' });
    requestStartFreshWorkout();
  }
  if (id === QUICK_ACTION_INTERVAL_TIMER) navigation.navigate('IntervalTimerSetup');
}
