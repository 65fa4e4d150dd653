import { trimSlashes } from '#/lib/links/decodeSegment';
import { isWorkspaceKey, type WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { stateOfPath } from '../linking';

/** The pane on which a link ends. Null when it opens a screen over the pager, or no place in particular. */
export function workspaceOfLink(link: string, shown: readonly WorkspaceKey[]): WorkspaceKey | null {
  const path = link.replace(/^https?:\/\/[^/?#]*/i, '').replace(/^corvanta:\/\//i, '');
  const state = stateOfPath(path);
  const home = state?.routes.at(-1);
  if (home?.name !== 'MainTabs' || (!home.state && !isWorkspaceKey(trimSlashes(path)))) return null;
  const [name] = trimSlashes(path).split('?');
  return isWorkspaceKey(name) && shown.includes(name) ? name : 'workout';
}
