import { restoreTokensIfNeeded } from '#/lib/client/tokens';
import { startSession } from '#/lib/session/startSession';
import { loadOpeningLink } from './links/openingLink';
import { signedInApp } from './signedInApp';

/** What the first screen waits for, beside the theme. When one rejects, the person may try again. */
export const firstScreenLoads: (() => Promise<unknown>)[] = [restorePerson, loadOpeningLink];

/** Whoever was signed in the last time needs more than the sign-in. */
async function restorePerson() {
  const { hasSessionTokens, hasAppToken, keychainLocked } = await restoreTokensIfNeeded();
  const isKnown = hasSessionTokens || hasAppToken;
  // The server answers while the code comes.
  const session = startSession();
  if (isKnown) await signedInApp.get();
  // Where nobody was, the sign-in is the first thing to draw.
  else if (!keychainLocked) await session;
}
