import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { sessionState } from '#/lib/session/sessionState';
import { onServerUser } from '#/lib/session/userChange';
import { peekDeviceItem } from '#/lib/stores/deviceItems';
import { hasGuestOnboardingProgress, NEW_PROFILE_KEY } from './guestProgress';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Sees to it that what somebody answered reaches the account that it is meant for, and nobody else's. */
export function initNewPeople() {
  const settle = () => {
    const { authData, isServerAuthoritative } = sessionState.getSnapshot();
    const isSomethingLeft = hasGuestOnboardingProgress() || peekDeviceItem(NEW_PROFILE_KEY) !== null;
    if (!authData || !isServerAuthoritative || !isSomethingLeft) return;
    void import('./settleNewPerson')
      .then(({ settleNewPerson }) => settleNewPerson(authData.userInfo))
      .catch(reportUnexpected); // tried again with the next answer
  };
  onServerUser(settle);
  subscribeReconnect(settle);
  settle();
}
