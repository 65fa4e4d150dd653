import { createContext } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export interface WorkspaceImmersive {
  /** The open content fills the workspace: its header and its tab bar are hidden. */
  immersive: boolean;
  setImmersive: (immersive: boolean) => void;
}

export const WorkspaceImmersiveContext = createContext<WorkspaceImmersive>({
  immersive: false,
  setImmersive: () => {},
});

const holders = new Set<symbol>();
const anyImmersive = createExternalStore({ initialValue: false });

/** Call this while a workspace is immersive. Returns the function that ends it, which may be called twice. */
export function retainImmersive(): () => void {
  const holder = Symbol('immersive');
  holders.add(holder);
  anyImmersive.set(true);
  return () => {
    holders.delete(holder);
    anyImmersive.set(holders.size > 0);
  };
}

export const getAnyWorkspaceImmersive = anyImmersive.getSnapshot;
export const subscribeAnyWorkspaceImmersive = anyImmersive.subscribe;
export const useAnyWorkspaceImmersive = () => useExternalStore(anyImmersive);
