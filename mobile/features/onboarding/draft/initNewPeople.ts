import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { sessionState } from '#/lib/session/sessionState';
import { onServerUser } from '#/lib/session/userChange';
import { forgetGuestWorkspaces } from '#/shell/visibility/workspaceVisibility';
import { clearGuestOnboardingProgress, hasGuestOnboardingProgress } from './guestProgress';
import { passGuestAnswersTo } from './keptAnswers';
import { readNewProfile } from './newProfile';

/** Sees to it that a guest's answers reach the account that they are meant for, and nobody else's. */
export function initNewPeople() {
  const settle = () => {
    const { authData, isServerAuthoritative } = sessionState.getSnapshot();
    if (!authData || !isServerAuthoritative) return;
    const { userId, onboardingStatus } = authData.userInfo;
    if (hasGuestOnboardingProgress()) {
      if (onboardingStatus === 'Completed') {
        clearGuestOnboardingProgress();
        forgetGuestWorkspaces();
      } else void passGuestAnswersTo(userId).catch(() => {}); // tried again with the next answer
    }
    if (readNewProfile(userId)) {
      void import('./sendNewProfile').then(({ sendNewProfile }) => sendNewProfile(userId)).catch(() => {});
    }
  };
  onServerUser(settle);
  subscribeReconnect(settle);
  settle();
}
