import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { coachesConfig } from './coachesConfig';

/** Coaching as the coach sees it. */
export const renderCoachesWorkspace = (props: PaneProps) => (
  <WorkspaceShell config={coachesConfig} workspaceKey="coaches" {...props} />
);
