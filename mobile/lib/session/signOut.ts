import { signOutFromServer } from '#/lib/client/sessionTokens';
import { clearTokensAsync } from '#/lib/client/tokens';
import { resetAnalyticsUser } from '#/lib/reporting/productAnalytics';
import { setAuthReporterUser } from './authReports';
import { setCurrentMeasurementSystem } from './measurementSystem';
import { sessionState, signedOutState } from './sessionState';
import { clearCachedUser } from './userCache';
import { runSignOutCleanups } from './userChange';

let running: Promise<unknown> = Promise.resolve();

/** A new sign-in waits for this, or the last deletions would take its tokens away. */
export const whenSignedOut = () => running;

/** Ends the session here at once, and at the server if that can be reached. */
export async function signOut() {
  const revoked = signOutFromServer();
  const cleared = clearTokensAsync();
  leaveSession();
  running = Promise.all([running, cleared, clearCachedUser(), runSignOutCleanups()]);
  await running;
  await revoked;
}

/** Shows the sign-in screens. After an auth error that is all: the same person is expected back, and nothing is cleared. */
export function leaveSession() {
  sessionState.set(signedOutState);
  setCurrentMeasurementSystem(null);
  setAuthReporterUser(null);
  resetAnalyticsUser();
}
