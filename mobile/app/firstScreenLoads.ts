import { restoreTokensIfNeeded } from '#/lib/client/tokens';
import { loadChosenLanguage } from '#/lib/localization/chosenLanguage';
import { startSession } from '#/lib/session/startSession';
import { findFirstScreen, firstRunScreens } from './firstRunScreens';
import { loadOpeningLink } from './links/openingLink';
import { signedInApp } from './signedInApp';

/** What the first screen waits for, beside the theme. When one rejects, the person may try again. */
export const firstScreenLoads: (() => Promise<unknown>)[] = [
  restorePerson,
  loadOpeningLink,
  loadChosenLanguage,
];

/** A person who was signed in before needs the whole app; anybody else only the screen that they begin with. */
async function restorePerson() {
  const { hasSessionTokens, hasAppToken, keychainLocked } = await restoreTokensIfNeeded();
  const isKnown = hasSessionTokens || hasAppToken;
  // The server can answer while the browser fetches the code.
  const session = startSession();
  if (isKnown) await signedInApp.get();
  // Without a known person the first screen is one for strangers, and it needs the session's answer.
  else if (!keychainLocked) await Promise.all([session, firstRunScreens[findFirstScreen()].get()]);
}
