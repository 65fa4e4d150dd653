import { createStackNavigator } from '#/platform/stack/createStackNavigator';
import { useEffect } from 'react';
import { DuoBackground } from '#/components/two-pane/DuoBackground';
import { DuoProvider } from '#/components/two-pane/DuoProvider';
import { SignInStack } from '#/features/account/sign-in/SignInStack';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { screenNames } from './addresses.generated';
import type { RootRoutes } from './rootRoutes';
import { signedInApp } from './signedInApp';
import type { SignedInParts } from './signedInParts';
import { StartupSpinner } from './StartupSpinner';

const Root = createStackNavigator<RootRoutes>();

/** Shows the sign-in or the app, depending on whether a person is signed in. */
export function RootNavigator() {
  const { isRestoring, isAuthenticated } = useAuth();
  const app = useExternalStore(signedInApp);

  useEffect(() => {
    if (isRestoring) return undefined;
    return scheduleIdleTask(signedInApp.warm, 1000).cancel;
  }, [isRestoring]);

  if (isRestoring) return <StartupSpinner />;
  return (
    <DuoProvider>
      <DuoBackground />
      <Root.Navigator
        screenOptions={{ headerShown: false }}
        // A link that was opened before signing in is followed after it.
        UNSTABLE_routeNamesChangeBehavior="lastUnhandled"
      >
        {isAuthenticated && app.at === 'ready' ? (
          toScreens(app.value)
        ) : (
          <>
            <Root.Screen name="SignIn" component={SignInStack} options={{ animation: 'fade' }} />
            <Root.Screen name="DovAroru" component={GuestScreen} />
          </>
        )}
      </Root.Navigator>
    </DuoProvider>
  );
}

/** A screen that strangers may look at: a link leads them there. */
function GuestScreen() {
  const app = useExternalStore(signedInApp);
  useEffect(() => signedInApp.warm(), []);
  if (app.at !== 'ready') return <StartupSpinner />;
  const { ScreenFrame, RootScreen } = app.value;
  return (
    <ScreenFrame>
      <RootScreen />
    </ScreenFrame>
  );
}

const toScreens = ({ Home, ScreenFrame, RootScreen }: SignedInParts) => (
  <>
    <Root.Screen name="MainTabs" component={Home} />
    <Root.Group screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}>
      {screenNames.map((name) => (
        <Root.Screen key={name} name={name} component={RootScreen} />
      ))}
    </Root.Group>
  </>
);
