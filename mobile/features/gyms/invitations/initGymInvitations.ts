import { onCapturedLink } from '#/lib/links/linkCapture';

/** Keeps a gym's invitation: whoever opens its link may have no account yet. */
export function initGymInvitations() {
  onCapturedLink('gymInvitation', ({ token }) => {
    void import('./pendingGymInvitation').then(({ pendingGymInvitation }) => pendingGymInvitation.set(token));
  });
}
