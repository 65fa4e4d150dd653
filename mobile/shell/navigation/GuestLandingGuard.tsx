import { type ReactNode, useEffect } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from './useRootStackNavigation';

interface GuestLandingGuardProps {
  /** Whether the welcome tour has handed the person over to the questions. */
  hasWelcomeTourHandedOver: () => boolean;
  children: ReactNode;
}

/** Wraps the first screens of people without an account. Signed-in people with open questions are taken to those. */
export function GuestLandingGuard({ hasWelcomeTourHandedOver, children }: GuestLandingGuardProps) {
  const navigation = useRootStackNavigation();
  const { isAuthenticated, authData } = useAuth();
  const mustLeave = shouldLeaveLandingForOnboarding(isAuthenticated, authData?.userInfo.onboardingStatus);
  useEffect(() => {
    if (!mustLeave) return;
    // The navigator would return to its first screen if this ran while it is being mounted.
    const leaving = setTimeout(() =>
      navigation.reset({ routes: [{ name: onboardingRouteFor(hasWelcomeTourHandedOver()) }] }),
    );
    return () => clearTimeout(leaving);
  }, [hasWelcomeTourHandedOver, mustLeave, navigation]);
  return mustLeave ? null : children;
}

export const onboardingRouteFor = (hasHandedOver: boolean) => (hasHandedOver ? 'Onboarding' : 'Welcome');

export const shouldLeaveLandingForOnboarding = (isSignedIn: boolean, onboardingStatus: string | undefined) =>
  isSignedIn && onboardingStatus !== 'Completed';
