import { signOutFromServer } from '#/lib/client/sessionTokens';
import { clearTokensAsync } from '#/lib/client/tokens';
import { resetAnalyticsUser } from '#/lib/reporting/productAnalytics';
import { setAuthReporterUser } from './authReports';
import { setCurrentMeasurementSystem } from './measurementSystem';
import { sessionState, signedOutState } from './sessionState';
import { clearCachedUser } from './userCache';
import { runSignOutCleanups } from './userChange';

let running: Promise<unknown> = Promise.resolve();

/** A new sign-in waits for this. Otherwise the last deletions would remove its tokens. */
export const whenSignedOut = () => running;

/** Ends the session here at once, and at the server if it can be reached. */
export async function signOut() {
  const revoked = signOutFromServer();
  const cleared = clearTokensAsync();
  leaveSession();
  running = Promise.all([running, cleared, clearCachedUser(), runSignOutCleanups()]);
  await running;
  await revoked;
}

/**
 * Shows the sign-in screens. After an authentication error nothing is cleared, because the same person will probably
 * return.
 */
export function leaveSession() {
  sessionState.set(signedOutState);
  setCurrentMeasurementSystem(null);
  setAuthReporterUser(null);
  resetAnalyticsUser();
}
