import { createContext, use } from 'react';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

type TabListener = (tab: string) => void;

const listeners = new Map<WorkspaceKey, Set<TabListener>>();

/** Asks a workspace to show one of its tabs. Returns false when that workspace isn't mounted. */
export function requestWorkspaceTab(key: WorkspaceKey, tab: string): boolean {
  const ofWorkspace = listeners.get(key);
  if (!ofWorkspace) return false;
  for (const listener of ofWorkspace) listener(tab);
  return true;
}

/** Returns a function that stops listening. */
export function subscribeWorkspaceTab(key: WorkspaceKey, listener: TabListener): () => void {
  const ofWorkspace = listeners.get(key) ?? new Set();
  listeners.set(key, ofWorkspace.add(listener));
  return () => {
    ofWorkspace.delete(listener);
    if (ofWorkspace.size === 0 && listeners.get(key) === ofWorkspace) listeners.delete(key);
  };
}

export interface WorkspaceTabs {
  setActiveTab: (tab: string) => void;
}

export const WorkspaceTabsContext = createContext<WorkspaceTabs>({ setActiveTab: () => {} });

/** Moves between the tabs of the workspace around the calling screen; does nothing outside one. */
export const useWorkspaceTabs = () => use(WorkspaceTabsContext);
