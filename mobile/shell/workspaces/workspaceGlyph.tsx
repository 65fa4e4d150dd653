import { getWorkspaceMeta } from './workspaceMeta';

/** The small glyph of a workspace in list rows. Most workspaces have none. */
export function workspaceGlyph(
  key: string | null | undefined,
  { size = 22, color }: { size?: number; color?: string } = {},
) {
  const meta = key ? getWorkspaceMeta(key) : undefined;
  if (!meta?.glyph) return null;
  const Glyph = meta.glyph;
  return <Glyph size={size} color={color ?? meta.accent} />;
}
