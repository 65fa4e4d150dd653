import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { sessionState } from '#/lib/session/sessionState';
import { onServerUser } from '#/lib/session/userChange';
import { buildEnabledWorkspacesPatchList, decideEnabledWorkspacesSeed } from './enabledWorkspacesSeed';
import { changeChoice, getChoice, subscribeChoices } from './workspaceVisibility';

const PUSH_AFTER_MS = 2000; // people switch several workspaces in a row

/** What the server itself has last said. A list from anywhere else may lack the keys that other clients have set. */
let server: { userId: string; unknownKeys: readonly string[] } | undefined;
let pushTimer: ReturnType<typeof setTimeout> | undefined;
let isPushing = false;

/** Keeps the person's choice of workspaces the same on all their devices. */
export function startEnabledWorkspacesSync() {
  onServerUser(takeServerList);
  subscribeChoices(pushSoon);
  subscribeReconnect(() => void push());
}

function takeServerList({ userId, enabledWorkspaces }: UserInfo) {
  const { visibility, isPushPending, pushedAt } = getChoice(userId);
  const decision = decideEnabledWorkspacesSeed({
    serverList: enabledWorkspaces,
    hasPendingLocalPush: isPushPending,
    localVisibility: visibility,
    msSinceLastSuccessfulPush: pushedAt === null ? null : Date.now() - pushedAt,
  });
  server = { userId, unknownKeys: decision.unknownServerKeys };
  switch (decision.action) {
    case 'apply':
      changeChoice(userId, { visibility: decision.visibility });
      break;
    case 'pushLocal':
      changeChoice(userId, { isPushPending: true });
      break;
    case 'none':
  }
}

function pushSoon() {
  clearTimeout(pushTimer);
  pushTimer = setTimeout(() => void push(), PUSH_AFTER_MS);
}

/** What fails stays waiting, for the next change, connection or word from the server. */
async function push() {
  const userId = sessionState.getSnapshot().authData?.userInfo.userId;
  if (isPushing || !userId || server?.userId !== userId) return;
  const { visibility, isPushPending } = getChoice(userId);
  if (!isPushPending) return;
  isPushing = true;
  try {
    await updateCurrentUserInfo({
      enabledWorkspaces: buildEnabledWorkspacesPatchList(visibility, server.unknownKeys),
    });
    const isStillPending = getChoice(userId).visibility !== visibility;
    changeChoice(userId, { isPushPending: isStillPending, pushedAt: Date.now() });
  } catch {
    // Still waiting.
  } finally {
    isPushing = false;
  }
}
