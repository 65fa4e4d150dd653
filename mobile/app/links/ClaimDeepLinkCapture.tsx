import { useEffect } from 'react';
import { readInstallReferrerLinks } from '#/lib/links/installReferrer';
import { captureLink } from '#/lib/links/linkCapture';
import { onLink } from '#/platform/links/links';

/** Hands links to the features that they are for. The link that opened the app was handed over at the start. */
export function ClaimDeepLinkCapture() {
  useEffect(() => {
    void readInstallReferrerLinks().then((links) => links.forEach((link) => captureLink(link, 'install')));
    return onLink((link) => captureLink(link));
  }, []);
  return null;
}
