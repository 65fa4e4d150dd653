import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { createStackNavigator } from '#/platform/stack/createStackNavigator';
import { meansItself } from '#/platform/stack/meansItself';
import { ForgotPasswordScreen } from './screens/ForgotPasswordScreen';
import { LoginScreen } from './screens/LoginScreen';
import { ResetPasswordScreen } from './screens/ResetPasswordScreen';
import { SignupScreen } from './screens/SignupScreen';
import { SmsLoginScreen } from './screens/SmsLoginScreen';
import { VerificationScreen } from './screens/VerificationScreen';
import type { SignInRoutes } from './signInRoutes';

const Stack = createStackNavigator<SignInRoutes>();

type RouteProps<Name extends keyof SignInRoutes> = NativeStackScreenProps<SignInRoutes, Name>;
type Navigation = Pick<
  NativeStackNavigationProp<SignInRoutes>,
  'canGoBack' | 'goBack' | 'navigate' | 'popTo'
>;

/**
 * The screens for people who aren't signed in. They don't navigate to the app themselves, because the root changes
 * with the session.
 */
export const SignInStack = () => (
  <Stack.Navigator
    initialRouteName="Login"
    screenOptions={{ headerShown: false }}
    UNSTABLE_router={meansItself}
  >
    <Stack.Screen name="Login" component={LoginRoute} />
    <Stack.Screen name="Signup" component={SignupRoute} />
    <Stack.Screen name="EmailVerification" component={VerificationRoute} />
    <Stack.Screen name="SmsLogin" component={SmsLoginRoute} />
    <Stack.Screen name="ForgotPassword" component={ForgotPasswordRoute} />
    <Stack.Screen name="ResetPassword" component={ResetPasswordRoute} />
  </Stack.Navigator>
);

function LoginRoute({ navigation }: RouteProps<'Login'>) {
  const { pendingVerificationEmail } = useAuth();
  useEffect(() => {
    if (pendingVerificationEmail) askForCode(navigation);
  }, [pendingVerificationEmail, navigation]);

  return (
    <LoginScreen
      onShowSignup={() => navigation.navigate('Signup')}
      onForgotPassword={() => navigation.navigate('ForgotPassword')}
      onVerificationRequired={() => askForCode(navigation)}
      onSmsLogin={() => navigation.navigate('SmsLogin')}
    />
  );
}

const SignupRoute = ({ navigation, route }: RouteProps<'Signup'>) => (
  <SignupScreen
    initialContactMethod={route.params?.channel === 'phone' ? 'phone' : 'email'}
    onGoBack={() => navigation.popTo('Login')}
    onVerificationRequired={() => askForCode(navigation)}
  />
);

/**
 * The session and the screen both request this. The second request must not open the code's screen again, with its
 * keyboard.
 */
function askForCode(navigation: RouteProps<'Login' | 'Signup'>['navigation']) {
  if (navigation.isFocused()) navigation.replace('EmailVerification');
}

/** Without a contact that a code was sent to, there is nothing to type here. */
function VerificationRoute({ navigation }: RouteProps<'EmailVerification'>) {
  const { pendingVerificationEmail, isAuthenticated } = useAuth();
  const isNeeded = Boolean(pendingVerificationEmail) || isAuthenticated;
  useEffect(() => {
    if (!isNeeded) navigation.popTo('Login');
  }, [isNeeded, navigation]);
  return <VerificationScreen />;
}

/** Whoever came from the welcome returns to it. */
const goBack = (navigation: Navigation) =>
  navigation.canGoBack() ? navigation.goBack() : navigation.popTo('Login');

const SmsLoginRoute = ({ navigation }: RouteProps<'SmsLogin'>) => (
  <SmsLoginScreen onGoBack={() => goBack(navigation)} />
);

const ForgotPasswordRoute = ({ navigation }: { navigation: Navigation }) => (
  <ForgotPasswordScreen
    onGoBack={() => goBack(navigation)}
    onCodeSent={({ email, phone }) =>
      navigation.navigate('ResetPassword', { ...(email && { email }), ...(phone && { phone }) })
    }
  />
);

function ResetPasswordRoute({ navigation, route }: RouteProps<'ResetPassword'>) {
  const { email, phone, token } = route.params ?? {};
  // The address may not say whose password it is about.
  if (!email && !phone) return <ForgotPasswordRoute navigation={navigation} />;
  return (
    <ResetPasswordScreen
      contact={{ email, phone }}
      token={token}
      onGoBack={() => navigation.popTo('Login')}
      onRequestNewCode={() => navigation.popTo('ForgotPassword')}
      onSignIn={() => navigation.popTo('Login')}
    />
  );
}
