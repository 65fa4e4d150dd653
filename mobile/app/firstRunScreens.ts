import { hasWelcomeTourHandedOver } from '#/features/onboarding/draft/guestProgress';
import { isKnownDevice } from '#/lib/client/tokens';
import { onboardingRouteFor } from '#/shell/navigation/GuestLandingGuard';
import { openedPath } from '#/platform/links/visit';
import { stateOfPath } from './linking';
import { createFirstRunScreen } from './screens/createFirstRunScreen';

/**
 * What people see before the app is theirs, each fetched for whoever needs it. Guests and signed-in people have the same
 * screens, so that nothing begins anew in the moment in which somebody gets an account.
 */
export const firstRunScreens = {
  SignIn: createFirstRunScreen(async () => (await import('./SignInScreen')).SignInScreen),
  Welcome: createFirstRunScreen(
    async () => (await import('#/features/onboarding/welcome/WelcomeScreen')).WelcomeScreen,
  ),
  Onboarding: createFirstRunScreen(
    async () => (await import('#/features/onboarding/questions/OnboardingScreen')).OnboardingScreen,
  ),
};

/** Where people begin who have no app yet. Where somebody has signed in before, they are expected back. */
export const getLanding = (isSignedIn: boolean) =>
  !isSignedIn && isKnownDevice() ? 'SignIn' : onboardingRouteFor(hasWelcomeTourHandedOver());

/** Whether a stranger has come to the front door. */
export const isFirstLook = () => /^\/(welcome\/?)?$/.test(openedPath) && getLanding(false) === 'Welcome';

/** What a stranger sees first. An address may lead past the landing, such as that of the sign-in. */
export function findFirstScreen() {
  if (isFirstLook()) return 'Welcome'; // to look up an address takes as long as to draw the first frame
  const opened = stateOfPath(openedPath)?.routes.at(-1)?.name;
  const names = Object.keys(firstRunScreens) as (keyof typeof firstRunScreens)[];
  return names.find((name) => name === opened) ?? getLanding(false);
}
