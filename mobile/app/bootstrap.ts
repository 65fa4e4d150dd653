import { createExternalStore } from '#/lib/stores/createExternalStore';

export type BootstrapState<Loaded> =
  | { at: 'starting' }
  | { at: 'failed'; error: Error }
  | { at: 'running'; loaded: Loaded };

/** What must be loaded before the first screen. It may be tried again until it has succeeded once. */
export function createBootstrap<Loaded>(load: () => Promise<Loaded>) {
  const state = createExternalStore<BootstrapState<Loaded>>({ initialValue: { at: 'starting' } });
  let attempt: Promise<void> | undefined;

  async function tryOnce() {
    state.set({ at: 'starting' });
    try {
      state.set({ at: 'running', loaded: await load() });
    } catch (error) {
      state.set({ at: 'failed', error: error instanceof Error ? error : new Error(String(error)) });
    }
    attempt = undefined;
  }

  return {
    getSnapshot: state.getSnapshot,
    subscribe: state.subscribe,
    /** Callers at the same time share one attempt. */
    attempt: () => {
      if (state.getSnapshot().at !== 'running') attempt ??= tryOnce();
      return attempt;
    },
  };
}
