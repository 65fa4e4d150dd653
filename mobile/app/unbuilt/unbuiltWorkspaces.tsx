import type { WorkspaceConfig } from '#/shell/workspace-shell/workspaceConfig';
import { WorkspaceShell } from '#/shell/workspace-shell/WorkspaceShell';
import type { PaneProps } from '#/shell/workspaces/panes';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { Unbuilt } from './Unbuilt';
import { UNBUILT_WORKSPACES } from './unbuiltWorkspaces.table';

type UnbuiltKey = Exclude<WorkspaceKey, 'workout'>;

/** A workspace with its sections in place and nothing in them yet. */
export function createUnbuiltConfig(key: UnbuiltKey): WorkspaceConfig {
  const sections = UNBUILT_WORKSPACES[key];
  const meta = getWorkspaceMeta(key);
  const centerIndex = Math.floor(sections.length / 2);
  return {
    accent: meta.accent,
    centerIcon: (props) => <WorkspaceCenterIcon meta={meta} {...props} />,
    centerIndex,
    defaultTab: sections[centerIndex]?.key ?? '',
    tabs: sections,
    screens: Object.fromEntries(
      sections.map(({ key: section, title, line }) => [
        section,
        {
          title,
          underHeader: true,
          render: () => (
            <Unbuilt line={line} accent={meta.accent} icon={<WorkspaceCenterIcon meta={meta} size={44} />} />
          ),
        },
      ]),
    ),
  };
}

export function createUnbuiltPane(key: UnbuiltKey) {
  const config = createUnbuiltConfig(key);
  return function UnbuiltPane(props: PaneProps) {
    return <WorkspaceShell config={config} workspaceKey={key} {...props} />;
  };
}
