import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { goalsWorkspaceConfig } from './goalsConfig';

export const renderGoalsWorkspace = (props: PaneProps) => (
  <WorkspaceShell config={goalsWorkspaceConfig} workspaceKey="goals" {...props} />
);
