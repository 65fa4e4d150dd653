import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { Cache, State } from 'swr';
import { createCacheHelper, INFINITE_PREFIX } from 'swr/_internal';
import { isTakenBack } from './refusedAnswers';
import { createStoredQueries } from './storedQueries';

type CacheEntry = State & { _k?: unknown };

export type PersistedSwrCache = Cache & {
  set: (id: string, entry: CacheEntry) => void;
  /** Fills the cache from device storage. Answers that were fetched in the meantime stay. */
  hydrate: () => Promise<void>;
  /** Removes everything from device storage, because another person has signed in. */
  forgetStored: () => Promise<void>;
};

/**
 * The data layer's cache, kept between starts. It stores only the entries of data hooks, because other keys might
 * never be read again.
 */
export function createPersistedSwrCache(): PersistedSwrCache {
  const entries = new Map<string, CacheEntry>();
  const savedData = new Map<string, unknown>();
  const stored = createStoredQueries();
  let generation = 0;

  const cache: PersistedSwrCache = {
    keys: () => entries.keys(),
    get: (id) => entries.get(id),
    delete: (id) => void entries.delete(id),
    set: (id, entry: CacheEntry) => {
      entries.set(id, entry);
      // What was taken out on purpose, such as data that the person deleted, must not come back.
      if (entry.data === undefined && savedData.delete(id)) stored.forget(id);
      if (entry.data === undefined || entry.data === savedData.get(id) || !isDataHookKey(entry._k)) return;
      savedData.set(id, entry.data);
      stored.keep(id, { key: entry._k, data: entry.data, at: Date.now() });
    },

    hydrate: async () => {
      const started = generation;
      const queries = await stored.read(Date.now());
      if (started !== generation) return;
      for (const [id, { key, data }] of queries) {
        // Writing through the data layer's own accessor updates screens that already wait for this entry.
        const [getEntry, setEntry] = createCacheHelper<unknown, CacheEntry>(cache, id);
        if (getEntry().data !== undefined) continue;
        // The server has refused it since the app's start.
        if (isTakenBack(getEntry())) {
          stored.forget(id);
          continue;
        }
        savedData.set(id, data);
        setEntry({ data, _k: key });
        // A list that waits for its first page, or couldn't get it, has an entry of its own.
        const list = INFINITE_PREFIX + id;
        const [getList, setList] = createCacheHelper<unknown, CacheEntry>(cache, list);
        if (entries.has(list) && getList().data === undefined) setList({ data: [data] });
      }
    },

    forgetStored: () => {
      generation += 1;
      savedData.clear();
      return stored.forgetAll();
    },
  };
  return cache;
}

/** Never rejects: a stored cache that can't be read counts as empty. */
export const hydrateSwrCacheFromStorage = (cache: PersistedSwrCache): Promise<void> =>
  cache.hydrate().catch((error: unknown) => {
    console.info('[Query cache] Device storage cannot be read:', error);
  });

/** Also those whose key stands within another that names the account. */
const isDataHookKey = (key: unknown): boolean =>
  Array.isArray(key) && ((isRecord(key[0]) && 'url' in key[0]) || isDataHookKey(key.at(-1)));
