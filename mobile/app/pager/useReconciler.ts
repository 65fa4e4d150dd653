import { useEffect } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { useLatest } from '#/hooks/useLatest';
import { publishFocusedWorkspace } from '#/shell/requests/activeWorkspace';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { RECONCILER_INTERVAL_MS } from './pagerMotion';

interface ReconcilerOptions {
  offset: SharedValue<number>;
  index: number;
  focusedKey: WorkspaceKey;
  isMoving: () => boolean;
}

/** Corrects the pager whenever nothing moves: it lies on the pane in front, and that is the active workspace. */
export function useReconciler(options: ReconcilerOptions) {
  const latest = useLatest(options);
  useEffect(() => {
    let lastSeenAt: number | undefined;
    const timer = setInterval(() => {
      const { offset, index, focusedKey, isMoving } = latest.current;
      const at = offset.get();
      const hasMoved = at !== lastSeenAt;
      lastSeenAt = at;
      if (hasMoved || isMoving()) return;
      if (at !== index) offset.set(index);
      publishFocusedWorkspace(focusedKey);
    }, RECONCILER_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [latest]);
}
