import { toast } from '#/components/toast/toast';
import { getT } from '#/lib/localization/chosenLanguage';
import { getUserId } from '#/lib/session/sessionState';
import {
  getSuperNavWorkspaceKeys,
  markWorkspaceExplicitlySet,
  setWorkspaceLocallyVisible,
} from '#/shell/visibility/workspaceVisibility';

/** Whoever plays finds their games again: the workspace is off at first, and only it lists them. */
export function keepWordsWorkspace() {
  if (getSuperNavWorkspaceKeys().includes('corvantawords')) return;
  markWorkspaceExplicitlySet(getUserId() ?? undefined, 'corvantawords');
  setWorkspaceLocallyVisible('corvantawords', true);
  const t = getT();
  toast.success(t('Word games added'), t('Swipe sideways over the tabs to get back to your games.'));
}
