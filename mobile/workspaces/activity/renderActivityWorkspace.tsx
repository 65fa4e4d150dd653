import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { activityConfig } from './activityConfig';

/** The workspace's pane, for people who have switched it on. All others find its start in Train's cardio section. */
export const renderActivityWorkspace = (props: PaneProps) => (
  <WorkspaceShell config={activityConfig} workspaceKey="activity" {...props} />
);
