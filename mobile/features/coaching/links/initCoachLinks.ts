import { onCapturedLink } from '#/lib/links/linkCapture';

/** Keeps a coach's link: most who open one have no account yet. */
export const initCoachLinks = () =>
  void onCapturedLink('coach', ({ url }) => {
    void import('./pendingCoachLink').then(({ rememberCoachLink }) => rememberCoachLink(url));
  });
