import { getT } from '#/lib/localization/chosenLanguage';
import { getUserId } from '#/lib/session/sessionState';
import {
  getSuperNavWorkspaceKeys,
  markWorkspaceExplicitlySet,
  setWorkspaceLocallyVisible,
} from '#/shell/visibility/workspaceVisibility';
import { postRoomNotice } from '../turns/roomNotice';

/**
 * Whoever plays finds their games again: the workspace is off at first, and only it lists them. Returns whether it was
 * switched on, which the game's room then says.
 */
export function keepWordsWorkspace(): boolean {
  if (getSuperNavWorkspaceKeys().includes('corvantawords')) return false;
  markWorkspaceExplicitlySet(getUserId() ?? undefined, 'corvantawords');
  setWorkspaceLocallyVisible('corvantawords', true);
  postRoomNotice(
    getT()('Your games have a workspace of their own now. To get back to it, swipe sideways over the tabs.'),
  );
  return true;
}
