import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { useMemo } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { ThemeColors } from '#/components/theme/themeTypes';
import type { WorkspaceKey } from './workspaceKey';
import { type WorkspaceMeta, getWorkspaceMeta } from './workspaceMeta';

/** A workspace in the theme's colours: training has no accent of its own and wears the theme's. */
export function useResolvedWorkspaceMeta(key: WorkspaceKey): WorkspaceMeta {
  const { primary, textInverse } = useThemeColors();
  return useMemo(() => resolve(key, { primary, textInverse }), [key, primary, textInverse]);
}

export function useResolvedWorkspaceMetas(keys: readonly WorkspaceKey[]): readonly WorkspaceMeta[] {
  const { primary, textInverse } = useThemeColors();
  return useMemo(
    () => keys.map((key) => resolve(key, { primary, textInverse })),
    [keys, primary, textInverse],
  );
}

function resolve(key: WorkspaceKey, { primary, textInverse }: Pick<ThemeColors, 'primary' | 'textInverse'>) {
  const meta = getWorkspaceMeta(key);
  if (key !== 'workout') return meta;
  return { ...meta, accent: primary, onAccent: getContrastingTextColor(primary, textInverse) };
}
