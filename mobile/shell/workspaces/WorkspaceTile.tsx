import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { Icon, type IconName } from '#/components/type/Icon';
import { WorkspaceCenterIcon } from './WorkspaceCenterIcon';
import type { WorkspaceKey } from './workspaceKey';
import { getWorkspaceMeta } from './workspaceMeta';

interface WorkspaceTileProps {
  workspace: WorkspaceKey;
  size: number;
  /** In place of the workspace's own glyph. */
  icon?: IconName | undefined;
}

/** Others are filled with their accent alone. */
const GRADIENTS: Partial<Record<WorkspaceKey, readonly [start: string, end: string]>> = {
  workout: ['#FFD84D', '#F2A100'],
  nutrition: ['#4ED98B', '#169A57'],
  goals: ['#9D90FF', '#5A47E3'],
  activity: ['#FF9270', '#E8472A'],
  chat: ['#35D6EF', '#0790B0'],
  gyms: ['#3FDCC8', '#0D8E80'],
};

const GLYPH_SHARE = 0.56;

/** A workspace as an app's icon. */
export function WorkspaceTile({ workspace, size, icon }: WorkspaceTileProps) {
  const meta = getWorkspaceMeta(workspace);
  const glyph = { size: Math.round(GLYPH_SHARE * size), color: meta.onAccent };
  return (
    <AppIconTile gradient={GRADIENTS[workspace] ?? [meta.accent, meta.accent]} size={size}>
      {icon ? <Icon name={icon} {...glyph} /> : <WorkspaceCenterIcon meta={meta} {...glyph} />}
    </AppIconTile>
  );
}
