import { createExternalStore } from '#/lib/stores/createExternalStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export type LazyState<Value> = { at: 'waiting' | 'failed' } | { at: 'ready'; value: Value };

/** Something that is fetched once, when it is first asked for, and kept. After a failure it may be asked for again. */
export function createLazyValue<Value>(load: () => Promise<Value>) {
  const state = createExternalStore<LazyState<Value>>({ initialValue: { at: 'waiting' } });
  let attempt: Promise<Value> | undefined;

  const fetchOnce = async () => {
    state.set({ at: 'waiting' });
    try {
      const value = await load();
      state.set({ at: 'ready', value });
      return value;
    } catch (error) {
      attempt = undefined;
      state.set({ at: 'failed' });
      throw error;
    }
  };
  const get = () => (attempt ??= fetchOnce());
  return {
    subscribe: state.subscribe,
    getSnapshot: state.getSnapshot,
    get,
    /** Fetches it early. A failure shows when it is needed. */
    warm: () => void get().catch(reportUnexpected),
  };
}

export type LazyValue<Value> = ReturnType<typeof createLazyValue<Value>>;
