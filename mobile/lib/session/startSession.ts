import { initializeCorvantaClient, setAuthErrorListener } from '#/lib/client/initializeCorvantaClient';
import { setDeletedAccountListener } from '#/lib/client/sessionTokens';
import { nextReturn } from '#/platform/app-state/nextReturn';
import { keepAwaitedCode } from './awaitedCode';
import { followDeletedAccount } from './leaveDeletedAccount';
import { restoreSession } from './restoreSession';
import { leaveSession } from './signOut';
import { sessionState } from './sessionState';
import { startSendingSettings } from './userSettings';

let started: Promise<void> | undefined;

/**
 * Looks for a stored session and keeps it valid. Only the first call counts. Resolves when it is known who is signed
 * in.
 */
export const startSession = () => (started ??= start());

async function start() {
  initializeCorvantaClient();
  startSendingSettings();
  keepAwaitedCode();
  setAuthErrorListener(() => {
    if (sessionState.getSnapshot().authData) leaveSession();
  });
  setDeletedAccountListener(followDeletedAccount);
  while (!(await restoreSession())) await nextReturn(); // only the person can unlock the device
}
