import { useCallback, useEffect, useState } from 'react';
import { publishFocusedWorkspace } from '#/shell/requests/activeWorkspace';
import { getStoredWorkspaceKeySync, setStoredWorkspaceKey } from '#/shell/requests/rememberedPlaces';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { startFocus, withIndex, withJumpTo, withKeys } from './pagerFocus';

/** The pane in front. It begins with the remembered workspace, and every change is remembered and published. */
export function useInitialIndex(keys: readonly WorkspaceKey[], openedFor: WorkspaceKey | null) {
  const [stored, setFocus] = useState(() => startFocus(keys, openedFor ?? getStoredWorkspaceKeySync()));
  // The index is set while drawing, because a shorter list must never be drawn with an index past its end.
  const focus = withKeys(stored, keys);
  if (focus !== stored) setFocus(focus);

  const { focusedKey } = focus;
  const isInList = keys.includes(focusedKey);
  useEffect(() => {
    if (!isInList) return;
    setStoredWorkspaceKey(focusedKey);
    publishFocusedWorkspace(focusedKey);
  }, [focusedKey, isInList]);

  const setIndex = useCallback((index: number) => setFocus((current) => withIndex(current, index)), []);
  const jumpTo = useCallback((index: number) => setFocus((current) => withJumpTo(current, index)), []);
  return { ...focus, setIndex, jumpTo };
}
