import { reporter } from '#/lib/reporting/reporter';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

interface ActiveWorkspace {
  key: WorkspaceKey;
  previous: WorkspaceKey;
}

const active = createExternalStore<ActiveWorkspace>({
  initialValue: { key: 'workout', previous: 'workout' },
  equals: (a, b) => a.key === b.key,
});

export function setActiveWorkspaceKey(key: WorkspaceKey) {
  const previous = getActiveWorkspaceKey();
  if (key === previous) return;
  reporter.addBreadcrumb({ category: 'workspace', message: `workspace → ${key}`, level: 'info' });
  active.set({ key, previous });
}

export const getActiveWorkspaceKey = () => active.getSnapshot().key;
export const getPreviousWorkspaceKey = () => active.getSnapshot().previous;
export const subscribeActiveWorkspaceKey = (listener: () => void) => active.subscribe(listener);

/** The workspace that the person is in. */
export const useActiveWorkspaceKey = () => useExternalStore(active).key;
export const useIsWorkspaceActive = (key: WorkspaceKey) => useActiveWorkspaceKey() === key;
