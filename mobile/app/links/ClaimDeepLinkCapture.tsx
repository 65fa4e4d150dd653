import { useEffect } from 'react';
import { readInstallReferrerLinks } from '#/lib/links/installReferrer';
import { captureLink } from '#/lib/links/linkCapture';
import { onLink } from '#/platform/links/links';

/** Passes links that mean something to a feature on to it; the one that opened the app was noted when it was read. */
export function ClaimDeepLinkCapture() {
  useEffect(() => {
    void readInstallReferrerLinks().then((links) => links.forEach((link) => captureLink(link, 'install')));
    return onLink((link) => captureLink(link));
  }, []);
  return null;
}
