import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { WorkspaceKey } from './workspaceKey';

const pins = new Map<symbol, WorkspaceKey>();
const pinned = createExternalStore<ReadonlySet<WorkspaceKey>>({
  initialValue: new Set(),
  equals: (a, b) => a.size === b.size && [...a].every((key) => b.has(key)),
});

/** Keeps a workspace running while another one is on screen, such as while a run is recorded. Returns the release. */
export function pinWorkspaceLive(key: WorkspaceKey): () => void {
  const pin = Symbol(key);
  pins.set(pin, key);
  pinned.set(new Set(pins.values()));
  return () => {
    pins.delete(pin);
    pinned.set(new Set(pins.values()));
  };
}

export const useWorkspaceLivePins = () => useExternalStore(pinned);
