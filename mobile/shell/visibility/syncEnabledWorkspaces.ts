import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { getChoices } from '#/lib/session/settingChoices';
import { onServerUser } from '#/lib/session/userChange';
import { decideEnabledWorkspacesSeed } from './enabledWorkspacesSeed';
import { changeChoice, getChoice, sendEnabledWorkspaces } from './workspaceVisibility';

/** Keeps the person's choice of workspaces the same on all their devices. */
export const startEnabledWorkspacesSync = () => void onServerUser(takeServerList);

function takeServerList({ userId, enabledWorkspaces }: UserInfo) {
  const chosen = getChoices(userId).find(({ name }) => name === 'enabledWorkspaces');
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
  }
}
