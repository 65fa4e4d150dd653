import { createContext } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';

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
export const anyWorkspaceImmersive = createExternalStore({ initialValue: false });

/** Call this while a workspace is immersive. Returns the function that ends it, which may be called twice. */
export function retainImmersive(): () => void {
  const holder = Symbol('immersive');
  holders.add(holder);
  anyWorkspaceImmersive.set(true);
  return () => {
    holders.delete(holder);
    anyWorkspaceImmersive.set(holders.size > 0);
  };
}
