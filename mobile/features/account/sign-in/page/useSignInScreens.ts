import { type NavigationProp, type NavigatorScreenParams, useNavigation } from '@react-navigation/native';
import type { SignInRoutes } from '../signInRoutes';

/** The screens for forgotten passwords and texted codes, which stand beside the sign-in. */
export function useSignInScreens() {
  const navigation = useNavigation<NavigationProp<{ SignIn: NavigatorScreenParams<SignInRoutes> }>>();
  return (screen: 'ForgotPassword' | 'SmsLogin') => navigation.navigate('SignIn', { screen });
}
