import { coachIntakeRequest } from '#/features/onboarding/draft/coachIntakeRequest';
import { onCapturedLink } from '#/lib/links/linkCapture';
import { peekDeviceItem } from '#/lib/stores/deviceItems';
import { COACH_LINK_KEY } from './coachLinkKey';

/** Keeps a coach's link: most who open one have no account yet, and are asked more than others. */
export function initCoachLinks() {
  // An answered link leaves the text of null.
  if ((peekDeviceItem(COACH_LINK_KEY) ?? 'null') !== 'null') {
    // Nobody passes over the coach's questions until it is known which ones there are.
    const isKnown = coachIntakeRequest.fill({ isComing: true });
    void import('./askIntake').finally(isKnown);
  }
  onCapturedLink('coach', ({ url }) => {
    const isKnown = coachIntakeRequest.fill({ isComing: true });
    void Promise.all([import('./pendingCoachLink'), import('./askIntake')])
      .then(([{ rememberCoachLink }]) => rememberCoachLink(url))
      .finally(isKnown);
  });
}
