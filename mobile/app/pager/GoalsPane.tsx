import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import type { PaneProps } from '#/shell/workspaces/panes';
import { goalsWorkspaceConfig } from '#/workspaces/goals/goalsConfig';
import { profileScreen } from '../unbuilt/unbuiltWorkspaces';

const config: WorkspaceConfig = {
  ...goalsWorkspaceConfig,
  screens: { ...goalsWorkspaceConfig.screens, profile: profileScreen },
};

/** The goals workspace, with the person's profile as its last tab. */
export const GoalsPane = (props: PaneProps) => (
  <WorkspaceShell config={config} workspaceKey="goals" {...props} />
);
