import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { nutritionConfig } from './nutritionConfig';

/** The workspace's pane, for people who have switched it on. All others find its sections in the Fuel tab. */
export const renderNutritionWorkspace = (props: PaneProps) => (
  <WorkspaceShell config={nutritionConfig} workspaceKey="nutrition" {...props} />
);
