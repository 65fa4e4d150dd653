import { createExternalStore } from '#/lib/stores/createExternalStore';

/** How the last sync went, or that one is running. Times in epoch milliseconds. */
export type SyncState =
  | { kind: 'never' }
  | { kind: 'running' }
  | { kind: 'synced'; at: number }
  | { kind: 'failed'; at: number; message: string };

const state = createExternalStore<SyncState>({ initialValue: { kind: 'never' } });

export const getSyncState = state.getSnapshot;

/** Reports each new state. Returns a function that stops it. */
export const subscribeSyncState = (listener: (state: SyncState) => void) =>
  state.subscribe(() => listener(state.getSnapshot()));

export const publishSyncState = (next: SyncState) => void state.set(next);
