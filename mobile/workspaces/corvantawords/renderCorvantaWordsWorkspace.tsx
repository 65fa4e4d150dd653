import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { corvantaWordsWorkspaceConfig } from './corvantaWordsWorkspaceConfig';

/** The word game: numbers, games, and the person's profile. */
export const renderCorvantaWordsWorkspace = (props: PaneProps) => (
  <WorkspaceShell config={corvantaWordsWorkspaceConfig} workspaceKey="corvantawords" {...props} />
);
