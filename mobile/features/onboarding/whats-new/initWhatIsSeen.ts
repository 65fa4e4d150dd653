import { watchOnboarding } from '@corvanta/shared/src/onboarding/whats-new/releaseMoment';
import { sessionState } from '#/lib/session/sessionState';
import { onServerUser, onUserChange } from '#/lib/session/userChange';
import { importAhead } from '#/platform/code/importAhead';
import { holdUntilSeenIsKnown } from '#/features/tours/seen/whenSeenIsKnown';

const loadSeen = () => import('./whatIsSeen');
/** Tours and news wait for it, and the first screen comes before them. */
const loadSeenLater = () => importAhead(loadSeen, true);

/** Explains things once to each person, on whichever device, and spares new people the news of updates. */
export function initWhatIsSeen() {
  onUserChange(async ({ previousUserId }) => {
    if (previousUserId !== null) await (await loadSeen()).forgetWhatIsSeen();
  });
  onServerUser(({ userPrivateMeta }) => {
    holdUntilSeenIsKnown(
      loadSeenLater().then(({ takeOverWhatIsSeen }) => takeOverWhatIsSeen(userPrivateMeta?.seenTourIds)),
    );
  });
  let isWatching = false;
  sessionState.subscribe(() => {
    const status = sessionState.getSnapshot().authData?.userInfo.onboardingStatus;
    const phase = status === undefined ? null : status === 'Completed' ? 'settled' : 'onboarding';
    const { watching, stampNow } = watchOnboarding(isWatching, phase);
    isWatching = watching;
    if (stampNow) holdUntilSeenIsKnown(loadSeenLater().then(({ stampRelease }) => stampRelease()));
  });
}
