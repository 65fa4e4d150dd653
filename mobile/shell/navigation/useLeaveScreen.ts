import { StackActions } from '@react-navigation/native';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from './useRootStackNavigation';

/** Goes back, also from a screen that a link has opened: to the app, or to the sign-in for whoever isn't signed in. */
export function useLeaveScreen() {
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  return () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.dispatch(StackActions.replace(isAuthenticated ? 'MainTabs' : 'SignIn'));
  };
}
