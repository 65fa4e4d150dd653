import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { sessionState } from '#/lib/session/sessionState';
import { getChoices } from '#/lib/session/settingChoices';
import { onServerUser } from '#/lib/session/userChange';
import { onSettingsTaken } from '#/lib/session/userSettings';
import { decideEnabledWorkspacesSeed, toVisibility } from './enabledWorkspacesSeed';
import { changeChoice, getChoice, sendEnabledWorkspaces } from './workspaceVisibility';

/** Keeps the person's choice of workspaces the same on all their devices. */
export function startEnabledWorkspacesSync() {
  onServerUser(takeServerList);
  onSettingsTaken(showJoinedList);
}

/** What another device has switched, and what this one has. */
function showJoinedList() {
  const { userInfo } = sessionState.getSnapshot().authData ?? {};
  if (!userInfo?.enabledWorkspaces) return;
  changeChoice(userInfo.userId, { visibility: toVisibility(userInfo.enabledWorkspaces) });
}

function takeServerList({ userId, enabledWorkspaces }: UserInfo) {
  const chosen = getChoices(userId).findLast(({ name }) => name === 'enabledWorkspaces');
  const decision = decideEnabledWorkspacesSeed({
    serverList: enabledWorkspaces,
    hasPendingLocalPush: chosen?.sentAt === null,
    localVisibility: getChoice(userId).visibility,
    msSinceLastSuccessfulPush: chosen?.sentAt == null ? null : Date.now() - chosen.sentAt,
  });
  switch (decision.action) {
    case 'apply':
      changeChoice(userId, { visibility: decision.visibility });
      break;
    case 'pushLocal':
      sendEnabledWorkspaces(decision.unknownServerKeys);
      break;
    case 'none':
      // The list may be from before the last push, but the person's record has that laid over it.
      showJoinedList();
  }
}
