import { SignInStack } from '#/features/account/sign-in/SignInStack';
import { hasWelcomeTourHandedOver } from '#/features/onboarding/draft/guestProgress';
import { GuestLandingGuard } from '#/shell/navigation/GuestLandingGuard';

/** Whoever signs in with open questions is taken to those. */
export const SignInScreen = () => (
  <GuestLandingGuard hasWelcomeTourHandedOver={hasWelcomeTourHandedOver}>
    <SignInStack />
  </GuestLandingGuard>
);
