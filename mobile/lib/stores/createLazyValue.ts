import { createExternalStore } from '#/lib/stores/createExternalStore';
import { importAhead } from '#/platform/code/importAhead';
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
    /** Fetches it now. A failure shows where it is drawn. */
    warm: () => void get().catch(reportUnexpected),
    /** Fetches it before anybody needs it, behind all that somebody waits for. `load` only imports. */
    getAhead: async (isFirst = false) => {
      if (!attempt) await importAhead(load, isFirst);
      return get();
    },
  };
}

export type LazyValue<Value> = ReturnType<typeof createLazyValue<Value>>;
