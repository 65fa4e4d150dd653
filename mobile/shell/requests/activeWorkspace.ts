import { onWorkspaceLeft } from '#/components/keyboard/globalKeyboard';
import { reporter } from '#/lib/reporting/reporter';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

const active = createExternalStore<WorkspaceKey>({ initialValue: 'workout' });

export function setActiveWorkspaceKey(key: WorkspaceKey) {
  if (key === getActiveWorkspaceKey()) return;
  reporter.addBreadcrumb({ category: 'workspace', message: `workspace → ${key}`, level: 'info' });
  active.set(key);
  onWorkspaceLeft.tell();
}

/** What the pager shows. */
let focused: WorkspaceKey = 'workout';
/** Workspaces shown as sections of a screen, such as Today or the feature hub. The last one lies on top. */
const sectioned: { key: WorkspaceKey }[] = [];

/** The pager calls this on every change of focus, and when it finds that the two differ. */
export function publishFocusedWorkspace(key: WorkspaceKey) {
  focused = key;
  publish();
}

/** The pager's workspace, whatever a screen in it or over it shows. */
export const getFocusedWorkspaceKey = () => focused;

/** A sectioned workspace calls this while it is visible. Returns the function to call when it no longer is. */
export function publishSectionedWorkspace(key: WorkspaceKey): () => void {
  const shown = { key };
  sectioned.push(shown);
  publish();
  return () => {
    const index = sectioned.indexOf(shown);
    if (index >= 0) sectioned.splice(index, 1);
    publish();
  };
}

let isPublishing = false;

/**
 * One screen is hidden before the next one appears. Listeners would be told of a workspace that was never visible,
 * so this waits for the next one.
 */
function publish() {
  if (isPublishing) return;
  isPublishing = true;
  queueMicrotask(() => {
    isPublishing = false;
    setActiveWorkspaceKey(sectioned.at(-1)?.key ?? focused);
  });
}

export const getActiveWorkspaceKey = active.getSnapshot;

/** The workspace that the person is in. */
export const useActiveWorkspaceKey = () => useExternalStore(active);
export const useIsWorkspaceActive = (key: WorkspaceKey) => useActiveWorkspaceKey() === key;
