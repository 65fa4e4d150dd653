import { useEffect } from 'react';
import { readInstallReferrerLinks } from '#/lib/links/installReferrer';
import { captureLink } from '#/lib/links/linkCapture';

/** Hands over the links that led to the installation. All others are heard of from the start. */
export function ClaimDeepLinkCapture() {
  useEffect(() => {
    void readInstallReferrerLinks().then((links) => links.forEach((link) => captureLink(link, 'install')));
  }, []);
  return null;
}
