import { Icon } from '#/components/type/Icon';
import type { WorkspaceMeta } from './workspaceMeta';

interface WorkspaceCenterIconProps {
  meta: WorkspaceMeta;
  size?: number | undefined;
  color?: string | undefined;
}

/** A workspace's glyph, or the "play" icon for the one that has none. */
export function WorkspaceCenterIcon({ meta, size = 28, color = meta.accent }: WorkspaceCenterIconProps) {
  const Glyph = meta.centerIcon;
  return Glyph ? <Glyph size={size} color={color} /> : <Icon name="play" size={size} color={color} />;
}
