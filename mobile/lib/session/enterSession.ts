import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { SignInAnswer } from '@corvanta/shared/src/account/AuthData';
import { registerAppToken, revoke, signOutFromServer } from '#/lib/client/sessionTokens';
import { beginSession, getSession } from '#/lib/client/tokens';
import { forgetReferral } from '#/lib/client/referral';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { reporter } from '#/lib/reporting/reporter';
import { applySession, makeRoomFor } from './currentUser';
import { whenSignedOut } from './signOut';

/**
 * Signs a person in with the server's answer. Returns false when this failed, because the person left the sign-in in
 * the meantime or the device couldn't put the previous person's data away.
 */
export async function enterSession(answer: SignInAnswer, session: number, fail: (error: Phrase) => void) {
  const { accessToken, refreshToken = null, userInfo } = answer;
  if (!accessToken || !userInfo) throw new Error('The server signed somebody in without saying whom.');
  await whenSignedOut();
  try {
    await makeRoomFor(userInfo.userId);
  } catch (failure) {
    reporter.captureException(failure, { tags: { 'auth.stage': 'user-change' }, level: 'error' });
    void revoke(answer);
    fail(phrase("We couldn't get this device ready for your account. Please try again."));
    return false;
  }
  if (getSession() !== session) {
    void revoke(answer);
    return false;
  }
  void signOutFromServer(); // an authentication error leaves the previous app token behind
  beginSession(accessToken, refreshToken);
  void registerAppToken();
  void forgetReferral().catch(reportUnexpected); // whoever signs up later came by themselves
  applySession({ ...answer, accessToken, userInfo }, 'manual-login');
  return true;
}
