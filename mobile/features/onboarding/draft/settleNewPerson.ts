import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { forgetGuestWorkspaces } from '#/shell/visibility/workspaceVisibility';
import { clearGuestOnboardingProgress, hasGuestOnboardingProgress } from './guestProgress';
import { passGuestAnswersTo } from './keptAnswers';
import { readNewProfile } from './newProfile';
import { sendNewProfile } from './sendNewProfile';

/** A guest's answers go to an account whose questions are open. Whoever has a finished one has given them for nobody. */
export async function settleNewPerson({ userId, onboardingStatus }: UserInfo) {
  if (hasGuestOnboardingProgress()) {
    if (onboardingStatus === 'Completed') {
      clearGuestOnboardingProgress();
      forgetGuestWorkspaces();
    } else await passGuestAnswersTo(userId);
  }
  if (readNewProfile(userId)) await sendNewProfile(userId);
}
