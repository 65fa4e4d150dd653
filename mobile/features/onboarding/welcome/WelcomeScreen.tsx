import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { notifyNewUserAtLoginScreen } from '#/features/account/sign-in/notifyNewUserAtLoginScreen';
import { useAuth } from '#/lib/session/useAuth';
import { keepFocus } from '#/platform/accessibility/keepFocus';
import { GuestLandingGuard } from '#/shell/navigation/GuestLandingGuard';
import { hasWelcomeTourHandedOver } from '../draft/guestProgress';
import { OnboardingMotionProvider } from '../kit/onboardingMotion';
import { WelcomeFlowScreen } from './acts/WelcomeFlowScreen';

/** The first thing that a new person sees of the app. */
export function WelcomeScreen() {
  const { isAuthenticated } = useAuth();
  const [isGuest] = useState(!isAuthenticated);
  useEffect(() => {
    if (isGuest) void notifyNewUserAtLoginScreen();
  }, [isGuest]);
  useEffect(keepFocus, []); // the app's own hosts come later
  const flow = <WelcomeFlowScreen isGuest={isGuest} />;
  return (
    <GestureHandlerRootView>
      <OnboardingMotionProvider>
        {/* Whoever signs in from here may have begun with the questions elsewhere. */}
        {isGuest ? (
          <GuestLandingGuard hasWelcomeTourHandedOver={hasWelcomeTourHandedOver}>{flow}</GuestLandingGuard>
        ) : (
          flow
        )}
      </OnboardingMotionProvider>
    </GestureHandlerRootView>
  );
}
