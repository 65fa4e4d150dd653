import { captureLink } from '#/lib/links/linkCapture';
import { getOpeningLink, onLink } from '#/platform/links/links';
import { isFreshVisit } from '#/platform/links/visit';

let openingLink: string | null = null;

/** To be awaited before the first screen, which depends on it. */
export async function loadOpeningLink() {
  openingLink = isFreshVisit ? await getOpeningLink() : null;
  if (openingLink) captureLink(openingLink);
  // Whoever has just installed the app may follow an invitation before its later parts are loaded.
  onLink((link) => captureLink(link));
}

/** The link that opened the app. The first caller gets it, later ones get null. */
export function takeOpeningLink(): string | null {
  const link = openingLink;
  openingLink = null;
  return link;
}

export const peekOpeningLink = () => openingLink;
