import { createExternalStore } from '#/lib/stores/createExternalStore';

export type LazyState<Value> = { at: 'waiting' | 'failed' } | { at: 'ready'; value: Value };

/** Something that is fetched once, when it is first asked for, and kept. After a failure it may be asked for again. */
export function createLazyValue<Value>(load: () => Promise<Value>) {
  const state = createExternalStore<LazyState<Value>>({ initialValue: { at: 'waiting' } });
  let attempt: Promise<void> | undefined;

  const fetchOnce = async () => {
    state.set({ at: 'waiting' });
    try {
      state.set({ at: 'ready', value: await load() });
    } catch {
      attempt = undefined;
      state.set({ at: 'failed' });
    }
  };
  return {
    subscribe: state.subscribe,
    getSnapshot: state.getSnapshot,
    warm: () => {
      attempt ??= fetchOnce();
    },
  };
}

export type LazyValue<Value> = ReturnType<typeof createLazyValue<Value>>;
