import { restoreTokensIfNeeded } from '#/lib/client/tokens';
import { startSession } from '#/lib/session/startSession';
import { ensureWorkspaceVisibilityHydrated } from '#/shell/visibility/workspaceVisibility';
import { loadOpeningLink } from './links/openingLink';
import { signedInApp } from './signedInApp';

/** What the first screen waits for, beside the theme. When one rejects, the person may try again. */
export const firstScreenLoads: (() => Promise<unknown>)[] = [
  restorePerson,
  ensureWorkspaceVisibilityHydrated,
  loadOpeningLink,
];

/** Whoever was signed in the last time needs more than the sign-in. */
async function restorePerson() {
  const { hasSessionTokens, hasAppToken } = await restoreTokensIfNeeded();
  if (hasSessionTokens || hasAppToken) await signedInApp.get();
  void startSession();
}
