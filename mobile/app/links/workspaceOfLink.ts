import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { stateOfPath, workspaceInPath } from '../linking';

/** The pane on which a link ends. Null when it opens a screen over the pager, or no place in particular. */
export function workspaceOfLink(link: string, shown: readonly WorkspaceKey[]): WorkspaceKey | null {
  const path = link.replace(/^https?:\/\/[^/?#]*/i, '').replace(/^corvanta:\/\//i, '');
  const top = stateOfPath(path)?.routes.at(-1);
  if (top?.name !== 'MainTabs') return null;
  const named = workspaceInPath(path);
  if (named && shown.includes(named)) return named;
  return top.state ? 'workout' : null;
}
