import type { ComponentType } from 'react';
import type { PaneProps } from '#/shell/workspaces/panes';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { workspacePanes } from '../routes';
import { MainTabs } from '../tabs/MainTabs';

type WorkspacePane = ComponentType<PaneProps> & { warm?: () => void };

/** Training never rests, so nothing that the pager says draws it anew. */
const mainTabs = <MainTabs />;
const WorkoutPane = () => mainTabs;

/** What draws a workspace. It is the same for the whole run of the app. */
export function getWorkspacePane(key: WorkspaceKey): WorkspacePane {
  if (key === 'workout') return WorkoutPane;
  if (!Object.hasOwn(workspacePanes, key)) throw new Error(`No pane is listed for the workspace "${key}".`);
  return workspacePanes[key];
}

/** Fetches a workspace's code before it is needed. */
export const warmWorkspacePane = (key: WorkspaceKey) => getWorkspacePane(key).warm?.();
