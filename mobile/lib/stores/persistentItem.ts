import { deviceStore } from '#/platform/storage/deviceStore';
import { createExternalStore } from './createExternalStore';
import { keepDeviceItem } from './deviceItems';

/** A screen's value with its copy in the device store. `usePersistentState` uses it. */
export function createPersistentItem<Value>(key: string, defaultValue: Value) {
  const store = createExternalStore({ initialValue: { value: defaultValue, hasLoaded: false } });
  const keep = () => void keepDeviceItem(key, JSON.stringify(store.getSnapshot().value));

  return {
    getSnapshot: store.getSnapshot,
    subscribe: store.subscribe,

    /** Until the stored value has been read, a change lasts only if nothing was stored. */
    set: (next: Value | ((previous: Value) => Value)) => {
      const { hasLoaded, value: previous } = store.getSnapshot();
      const value = next instanceof Function ? next(previous) : next;
      if (Object.is(value, previous)) return;
      store.set({ value, hasLoaded });
      if (hasLoaded) keep();
    },

    /** Returns a function that ignores a late result. */
    load: () => {
      let isWanted = true;
      void readStored<Value>(key).then((stored) => {
        if (!isWanted) return;
        switch (stored.found) {
          case 'value':
            store.set({ value: stored.value, hasLoaded: true });
            break;
          case 'nothing':
            store.update((state) => ({ ...state, hasLoaded: true }));
            keep();
            break;
          case 'nonsense':
            store.set({ value: defaultValue, hasLoaded: true });
            keep();
            break;
          case 'failure':
            // The stored value may still be good, so only a change by the caller may replace it.
            store.set({ value: defaultValue, hasLoaded: true });
        }
      });
      return () => {
        isWanted = false;
      };
    },
  };
}

/** The stored value of a key, or the fallback if there is none or it can't be read. */
export async function readPersistentValue<Value>(key: string, fallback: Value): Promise<Value> {
  const stored = await readStored<Value>(key);
  return stored.found === 'value' ? stored.value : fallback;
}

type Stored<Value> = { found: 'value'; value: Value } | { found: 'nothing' | 'nonsense' | 'failure' };

async function readStored<Value>(key: string): Promise<Stored<Value>> {
  let text: string | null;
  try {
    text = await deviceStore.get(key);
  } catch {
    return { found: 'failure' };
  }
  if (text === null) return { found: 'nothing' };
  try {
    return { found: 'value', value: JSON.parse(text) as Value };
  } catch {
    return { found: 'nonsense' };
  }
}
